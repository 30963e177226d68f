#include <cmath>

#include "core/helpers/SpriteXT.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/graphics/Frame.h"
#include "engine/ui/Image.h"
#include "engine/ui/Screen.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "styling/screens/InGameScript.h"
#include "styling/screens/LookPreview.h"

namespace Zelq {

// Takes a picture of the screen without its borders, shows it and shares it. A screen's buttons drive it.
class Pixtrel final : public Component {
 public:
  Maybe<Image> SharePopupImage;
  Maybe<Node> SharePopupWindow;
  Maybe<Node> SharePopupWatermark;  // seen only on the picture
  std::string ScreenshotName = "screenshot.png", ShareText;
  // Of the screen's height and width.
  float BorderTop = 0.1f, BorderBottom = 0.1f, BorderLeft = 0.1f, BorderRight = 0.1f;

  void TakeScreenshot() { Capture(false); }
  void TakeScreenshotAndShare() { Capture(true); }
  void ShareScreenshot() { Start(ShareNativeImage()); }
  void ShareTexture(Pixels picture) {
    createdTexture_ = std::move(picture);
    if (SharePopupWindow) SharePopupWindow->SetActive(true);
    ShareScreenshot();
  }

  FIELDS(SharePopupImage, SharePopupWindow, SharePopupWatermark, ScreenshotName, ShareText, BorderTop,
         BorderBottom, BorderLeft, BorderRight, TakeScreenshot, TakeScreenshotAndShare, ShareScreenshot)

 protected:
  void OnStart() override { ShowWatermark(false); }

 private:
  void ShowWatermark(bool shown) {
    if (SharePopupWatermark) SharePopupWatermark->SetActive(shown);
  }

  void Capture(bool instantShare) {
    const auto whole = [](float pixels) { return static_cast<int>(std::nearbyint(pixels)); };
    const auto [W, H] = Screen::Size();
    const int width = whole(W - BorderLeft * W - BorderRight * W),
              height = whole(H - BorderTop * H - BorderBottom * H);
    if (width <= 0 || height <= 0) return;

    Node* controls =
        InGameScript::instance ? &InGameScript::instance->preview->previewPanel->node() : nullptr;
    const bool hidesControls = instantShare && controls && controls->activeSelf();
    if (hidesControls) controls->SetActive(false);
    ShowWatermark(true);
    createdTexture_ = Frame::Capture(whole(BorderLeft * W), whole(BorderBottom * H), width, height);
    ShowWatermark(false);
    if (hidesControls) controls->SetActive(true);

    if (SharePopupWindow) SharePopupWindow->SetActive(true);
    if (SharePopupImage)
      SharePopupImage->SetPicture(SpriteXT::CreateSprite(std::make_shared<Texture>(createdTexture_)));
    if (instantShare) ShareScreenshot();
  }

  Routine ShareNativeImage() {
    if (createdTexture_.bytes.empty()) co_return;
    const Request<std::string> png = Pictures::EncodePngLater(createdTexture_, Pictures::PngKind::Opaque);
    co_await png;
    Files::Data().WriteLater(ScreenshotName, png.answer());
    Device::Share(ShareText, png.answer(), {}, "Share");
  }

  Pixels createdTexture_;
};

static const ComponentType<Pixtrel> type;

}  // namespace Zelq
