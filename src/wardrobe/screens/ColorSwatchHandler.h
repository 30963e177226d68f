#pragma once

#include <string>
#include <vector>

#include "base/Event.h"
#include "engine/References.h"
#include "engine/ui/Button.h"
#include "wardrobe/HairColorShop.h"
#include "wardrobe/screens/PriceLabel.h"

// One colour in the strip. The node has the colour's name: "color_3".
class ColorThumbnailPrefab final : public Component {
 public:
  Ref<Image> image;
  Ref<Node> lockedImage, highLightSelection;
  Ref<PriceLabel> lockedItemPatch;
  FIELDS(image, lockedImage, highLightSelection, lockedItemPatch)

  void Init(const HairColorShop::Offer& offer);
  const HairColorShop::Offer& color() const { return color_; }

 private:
  HairColorShop::Offer color_;
};

// The strip of colours that opens above the tray for the hair that the player has put on.
class ColorSwatchHandler final : public Component {
 public:
  Ref<Node> strip, m_content;
  Ref<Node> sidePanel, toolPanel;  // end above the strip while it is open
  FIELDS(strip, m_content, sidePanel, toolPanel)

  Event<const HairColorShop::Offer&> OnColorTapped;

  // False: it shows that hair's colours already.
  bool Enable(const std::string& selectedHairID);
  void Disable();
  bool IsEnabled() const { return !LoadedHairID.empty(); }
  // After a purchase or a video.
  void RefreshThumbnails();
  void HighLightThumbNail(int number);
  // For a lesson: whether a tap on a colour counts.
  void EnableColorSelection() { SetSelectable(true); }
  void DisableColorSelection() { SetSelectable(false); }

 private:
  void SetSelectable(bool selectable);
  void SetOpen(bool open);

  std::string LoadedHairID;
  std::vector<Ref<ColorThumbnailPrefab>> thumbnailScriptList;
};
