#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include <pango/pango.h>

#include "engine/Geometry.h"
#include "engine/ui/TextTags.h"
#include "platform/Pictures.h"

class Text;

// A label's text broken into lines, to be measured and drawn. All measures are in the label's own units, and
// nothing but the drawing depends on how large one of them is on the screen.
class TextLines {
 public:
  // One line for each paragraph.
  explicit TextLines(const Text& label);

  static void SetLanguage(const std::string& code);
  // Another one for each language that was set.
  static int LanguageNumber();
  // Whether it is Arabic.
  static bool ReadsLeftwards(const std::string& text);

  // Without its tags.
  const std::string& plain() const { return plain_; }
  Vec2 paragraphs() const { return paragraphs_; }
  float HeightAt(float width);
  // Breaks, shrinks and shortens it as the label says.
  void FitInto(Vec2 room);

  // Whether parts of it have colours that the label's own must not tint.
  bool HasColorsOfItsOwn() const { return hasColors_; }
  struct Print {
    Pixels picture;
    Rect area;  // in the room, from its lower left corner
  };
  // In this colour, and so many pixels to a unit.
  Print Draw(Color color, float pixelsPerUnit) const;

  Rect CaretAt(size_t place) const;
  size_t PlaceAt(Vec2 point) const;

 private:
  struct Line {
    PangoLayoutLine* line;
    float x, baseline;  // downwards from the room's upper left corner
    Rect ink;
    float top, height;
  };

  void MarkPhrases();
  void MarkWords();
  void SetSize(float share);
  void KeepWhole(bool words);
  void BreakAt(float width);
  void Place();
  bool Fits(Vec2 room) const;
  void Balance();
  void Shorten();
  Rect Inked() const;

  const Text& label_;
  std::string plain_;
  std::vector<TextMark> marks_;
  bool hasColors_ = false;

  std::shared_ptr<PangoLayout> layout_;
  float size_ = 0;       // as a share of what the label says
  bool isWhole_ = true;  // whether only words and phrases are put on a line of their own
  float brokenAt_ = 0;   // 0: nowhere
  bool shortened_ = false;
  Vec2 room_, extent_, paragraphs_;
  std::vector<Line> lines_;
};
