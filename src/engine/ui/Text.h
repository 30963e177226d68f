#pragma once

#include <memory>
#include <string>

#include "engine/ui/Graphic.h"

enum class Align { Left, Center, Right };
enum class VerticalAlign { Top, Middle, Bottom };

// What becomes of a text that is too long for its rectangle.
enum class TooLong { Overflow, Ellipsis };

// A label. Its text may hold <color=#f0668a>, <size=24>, <b> and <i>, each closed again.
class Text : public Graphic {
 public:
  Text();
  ~Text() override;

  std::string text;
  std::string font = "Quicksand Bold";
  float fontSize = 40;
  // Below fontSize: the text shrinks as far as this to fit into its rectangle.
  float smallestSize = 0;
  Align align = Align::Center;
  VerticalAlign verticalAlign = VerticalAlign::Middle;
  bool wrap = true;
  TooLong tooLong = TooLong::Overflow;
  // In line heights of the font. Below 0 the lines stand in the opposite order.
  float lineSpacing = 1;
  bool tags = true;

  float outline = 0;
  Color outlineColor;
  // The shadow lies that far to the right and upwards.
  Vec2 shadow;
  float shadowBlur = 0;
  Color shadowColor{0, 0, 0, 0};
  FIELDS(text, font, fontSize, smallestSize, align, verticalAlign, wrap, tooLong, lineSpacing, tags, outline,
         outlineColor, shadow, shadowBlur, shadowColor)

  void SetText(std::string_view newText);

  // "ja", "zh-cn": which shapes letters take that several languages share.
  static void SetLanguage(const std::string& code);

  void Draw(Painter& painter, Color tint) override;
  // The size of the whole text with one line for each of its paragraphs.
  Vec2 PreferredSize() const override;
  float PreferredHeight(float width) const override;

  // ---- For fields that the player types into: places are counted in bytes of a text without tags
  // A line without width on the node, where a character typed there would begin.
  Rect CaretAt(size_t place) const;
  size_t PlaceAt(Vec2 point) const;

 private:
  // The text as it was last set and drawn. Only what has changed since then is done again.
  struct Print;
  Print& Printed() const;
  void Renew(Print& print, float scale) const;
  Vec3 Corner(Print& print, const Placement& place, float scale) const;

  mutable std::unique_ptr<Print> print_;
};
