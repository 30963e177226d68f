#pragma once

#include "engine/References.h"
#include "engine/ui/Button.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/Text.h"
#include "platform/SystemSheet.h"

// What the phone or an outside service lays over the game: a video, a purchase, a question, a short message.
// The card looks as the real ones do and is gone as soon as its answer is there, whoever gave it.
class DeviceCard : public Component {
 public:
  Maybe<Text> title, text;
  Maybe<Text> clock;  // the seconds that are left
  Maybe<RawImage> picture;
  Maybe<Node> buttons;
  Maybe<Node> card;     // rises from the lower edge
  Maybe<Button> strip;  // a banner is a button as a whole
  FIELDS(title, text, clock, picture, buttons, card, strip)

  // Shows all of them from now on.
  static void ShowSheets();

 protected:
  void OnFrame() override;
  void OnDestroy() override;

 private:
  static void Present(const SystemSheet& sheet, const SheetAnswer& answer);

  void Fill(const SystemSheet& sheet, const SheetAnswer& answer);
  void Rise();
  void CoverGame();
  void AddButton(const SystemSheet::Button& button);
  bool Offers(const SystemSheet::Button& button) const;
  static void TakeKey(std::string_view key);
  void ShowTime();

  SystemSheet sheet_;
  SheetAnswer answer_;
  float left_ = 0;
};
