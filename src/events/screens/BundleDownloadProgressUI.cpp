#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "engine/References.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "events/LevelsDownload.h"
#include "ui/BackKey.h"
#include "ui/TextLocalization.h"

// Shows how much of an event's or a challenge's levels has arrived, and lets the player give up.
class BundleDownloadProgressUI final : public Component {
 public:
  Ref<Slider> progressbar;
  Ref<Text> text;

  void CancelDownload() { download().cancelDownload(); }
  FIELDS(progressbar, text, CancelDownload)

 private:
  void OnCreate() override {
    BackKey::Take(BackRank::AssetDownloader, *this, &BundleDownloadProgressUI::CancelDownload);
    progressbar->SetRange(0, 100);
    OnFrame();
  }

  void OnFrame() override {
    const float percent = download().progress() * 100;
    progressbar->SetValue(percent);
    text->SetText(Format("{0} {1}%", TextLocalization::Get("loading_text"), static_cast<int>(percent)));
  }

  LevelsDownload& download() const { return *node().parent()->Get<LevelsDownload>(); }
};

static const ComponentType<BundleDownloadProgressUI> type;
