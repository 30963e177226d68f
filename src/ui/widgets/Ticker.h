#pragma once

#include <string>
#include <vector>

#include "engine/References.h"
#include "engine/Tween.h"
#include "engine/ui/Text.h"

// One message of a ticker. It hangs by its left end from the ticker's right edge, and is hidden when idle.
class TickerItem final : public Component {
 public:
  Ref<Text> messageText;
  FIELDS(messageText)

  // Passes through a ticker of that width.
  void Initialize(float width, float duration, const std::string& key, Ease easeType);
  // Stands in its middle, with smaller letters if need be.
  void Initialize(float width, const std::string& key);
  void Reset();

  float GetXPosition() const { return node().anchoredPosition().x; }
  float GetWidth() const { return node().size().x; }
  float EndPosition() const { return -(tickerWidth_ + GetWidth()); }

 private:
  void Write(const std::string& key, float tickerWidth, float widest);
  void SetX(float x) { node().SetAnchoredPosition({x, node().anchoredPosition().y}); }

  float tickerWidth_ = 0;
  Tween pass_;
};

// A strip on which messages pass from right to left, one after the other; or on which the first stands still.
class Ticker final : public Component {
 public:
  bool useAnimation = true;
  // Whenever it is shown.
  bool autoStart = false;
  float itemDuration = 8;
  // The next message enters when the last has covered its way divided by this.
  float reachPointOffset = 1.2f;
  // Keys of texts: the first one first, then any.
  std::vector<std::string> fillerItems;
  Ease moveEaseType = Ease::Linear;
  Ref<TickerItem> tickerItemPrefab;
  FIELDS(useAnimation, autoStart, itemDuration, reachPointOffset, fillerItems, moveEaseType, tickerItemPrefab)

  void UpdateText(std::vector<std::string> tickerText) { fillerItems = std::move(tickerText); }
  // The strip begins at the end of this frame, or of the one in which it is next shown; it doesn't matter
  // whether the texts come before or after.
  void Initialize();
  // Empty and still until the next `Initialize`.
  void ResetTicker();

 protected:
  void OnEnable() override;
  void OnDisable() override { ResetTicker(); }
  void OnLateFrame() override;

 private:
  TickerItem& IdleItem();
  void AddMessage(const std::string& key);

  std::vector<Ref<TickerItem>> items_;
  Ref<TickerItem> currentItem_;
  float width_ = 0;  // when the current message was added
  bool started_ = false;
};
