/*
 * Chooses the waiting text once at the start; each later report writes a count such as "3/8" and
 * slides the bar to it.
 */
#include "content/screens/DownloadProgress.h"

#include "base/Format.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "ui/TextLocalization.h"

static const ComponentType<DownloadProgress> type;

void DownloadProgress::OnStart() {
  const bool saysOwned = DynamicLocalization::Outfit_Closet_Key == "owned_text";
  TextLocalization::GetText(saysOwned ? "downloading_bundle_owned" : "downloading_bundle", loadingText.get());
}

void DownloadProgress::Show(int current, int total) {
  constexpr float seconds = 0.2f;
  percentageText->SetText(Format("{0}/{1}", current, total));
  progressBar->SetRange(0, static_cast<float>(total));
  // A slide still running from the last report would pull the bar towards its older value.
  Tweens::StopOf(*progressBar);
  Slide(*progressBar, static_cast<float>(current), seconds).InRealTime();
}
