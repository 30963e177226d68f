#include "levels/screens/LevelHeader.h"

#include "base/Clock.h"
#include "content/EventHeadersDownloader.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "events/SetMode.h"

using EventHeaders::EventHeadersHandler;

static const ComponentType<LevelHeader> type;

void LevelHeader::Show(int level, GameMode mode) {
  if (std::exchange(level_, {level, mode}) == std::pair(level, mode) && mySprite->picture) return;
  Clear();
  if (const auto own = SetMode::Of(mode) ? SetMode::Of(mode)->Header(level) : std::nullopt) {
    own_ = *own;
    return own_.Then(*this, [this, atOnce = own_.ended()](const auto& loaded) {
      if (loaded.done()) Present(loaded.answer(), atOnce);
    });
  }
  header_ = EventHeadersHandler::HeaderOf(level, mode);
  if (header_.bundleName.empty()) return;
  EventHeadersHandler::OnBundleDownloaded.Add(*this, &LevelHeader::OnBundleDownloadedEvent);
  LoadEventHeader(true);
}

void LevelHeader::Clear() {
  EventHeadersHandler::OnBundleDownloaded.RemoveAll(*this);
  header_ = {};
  std::exchange(own_, {}).Abandon();
  Tweens::StopOf(*mySprite);
  mySprite->SetPicture(nullptr);
  mySprite->node().SetActive(false);
  loadingPatch->SetActive(true);
}

void LevelHeader::LoadEventHeader(bool fetchesIfMissing) {
  const auto LoadEventHeaderCallback = [=, self = Ref(*this), asked = Clock::FrameCount()](
                                           const std::string& name, auto picture) {
    // The header may stand for another level by now.
    if (!self || name != self->header_.bundleName) return;
    if (picture)
      self->Present(picture, asked == Clock::FrameCount());
    else if (fetchesIfMissing)
      EventHeaders::EventHeadersDownloader::Instance().Hurry(self->header_);
  };
  EventHeadersHandler::LoadEventHeader(header_.bundleName, header_.gameMode, LoadEventHeaderCallback);
}

void LevelHeader::OnBundleDownloadedEvent(const std::string& bundleName) {
  if (bundleName == header_.bundleName && !mySprite->picture) LoadEventHeader(false);
}

void LevelHeader::Present(SpritePointer picture, bool atOnce) {
  constexpr float seconds = 0.18f;
  if (mySprite->picture) return;
  mySprite->SetPicture(std::move(picture));
  mySprite->node().SetActive(true);
  mySprite->color.a = atOnce ? 1 : 0;
  if (atOnce) return loadingPatch->SetActive(false);
  Fade(*mySprite, 1, seconds).InRealTime().OnEnd([this] { loadingPatch->SetActive(false); });
}
