#include "home/screens/MyLooksPreviewPanel.h"

#include "analytics/catalogue/ProfileEvents.h"
#include "core/data/ByMode.h"
#include "engine/ComponentKind.h"
#include "engine/input/Presses.h"
#include "engine/ui/GraphicTweens.h"
#include "home/screens/ProfileScreen.h"
#include "levels/LevelList.h"
#include "platform/Files.h"

static const ComponentType<MyLooksPreviewPanel> type;

void MyLooksPreviewPanel::PreviewLooks(const ProfileFile& look, const LookPicture& tile) {
  constexpr ByMode<bool> hasReplay{true, false, true, false, false, false};
  look_ = look;
  node().SetActive(true);
  m_eventNameText->SetText(look.Name());
  m_scoreText->SetText(look.ScoreText());
  // An update may have put its level behind others.
  m_replayButton->SetActive(hasReplay[look.gameMode] && !LevelList(look.gameMode).IsLocked(look.level));
  picture->ShowTheSameAs(tile);
  picture->Load(look);
  tilePlace_ = tile.node().position();
  tileScale_ = tile.node().size().y / picture->node().size().y;
  Start(Grow());
  Report("content_name", GameAction::tap);
}

Routine MyLooksPreviewPanel::Grow() {
  picture->node().SetPosition(tilePlace_);
  picture->node().SetScale(tileScale_);
  backdrop->color.a = controls->alpha = 0;
  co_await Travel(node().position(), 1, 1);
}

Routine MyLooksPreviewPanel::ClosePanel() {
  sharing_.Stop();
  co_await Travel(tilePlace_, tileScale_, 0);
  Report("chapter_name", GameAction::close);
  node().SetActive(false);
}

Routine MyLooksPreviewPanel::Travel(Vec3 place, float scale, float alpha) {
  constexpr float seconds = 0.3f;
  Presses::Hold(*this);
  Fade(*backdrop, alpha, seconds);
  Fade(*controls, alpha, seconds);
  MoveWorld(picture->node(), place, seconds, Ease::OutCubic);
  co_await Scale(picture->node(), scale, seconds, Ease::OutCubic);
  Presses::Release(*this);
}

void MyLooksPreviewPanel::Report(const char* modeDetail, GameAction action) const {
  constexpr ByMode<std::string_view> views{"view_looks_sp", "view_looks_mp", "view_looks_sss", "", "", ""};
  ZelqFireBaseEvents::Send("profile_my_looks",
                           {{modeDetail, ZelqFireBaseEvents::ChapterEventName(look_.gameMode)},
                            {"level", look_.level + 1},
                            {"level_name", look_.Name()},
                            {"action", action}});
  if (!views[look_.gameMode].empty()) ZelqFireBaseEvents::ViewLooks(views[look_.gameMode], action);
}

void MyLooksPreviewPanel::OnClickReplayButton() {
  ProfileScreen::Instance->ReplayLevel(look_.level, look_.gameMode);
}

void MyLooksPreviewPanel::OnClickShareButton() {
  if (sharing_.ended() && ProfileScreen::Instance->m_storagePermission->IsAccessGranted())
    sharing_ = Start(MergeAndShareTexture());
}

Routine MyLooksPreviewPanel::MergeAndShareTexture() {
  while (picture->IsLoading()) co_await NextFrame();
  // Of a broken picture there are only the words to send.
  if (!picture->m_looksImage->picture) co_return ProfileScreen::Instance->ShareMyLooks({});
  if (!picture->LacksBackground())
    co_return ProfileScreen::Instance->ShareMyLooks(Files::Data().Read(look_.filePath).value_or(""));
  const Request<std::string> png = Pictures::EncodePngLater(MergeWithBackground(), Pictures::PngKind::Opaque);
  co_await png;
  ProfileScreen::Instance->ShareMyLooks(png.answer());
}

Pixels MyLooksPreviewPanel::MergeWithBackground() {
  constexpr int width = 800, height = 1420;
  const float unitsAPixel = 2 * m_mainCamera->orthographicSize / height;
  const auto fill = [&](SpriteRenderer& renderer, const SpritePointer& sprite) {
    renderer.sprite = sprite;
    if (!sprite) return;
    const float covering = std::max(width / sprite->size().x, height / sprite->size().y);
    renderer.node().SetScale(covering * unitsAPixel * sprite->pixelsPerUnit);
  };
  Node& studio = *m_mainCamera->node().parent();
  studio.SetActive(true);
  fill(*studioModel, picture->m_looksImage->picture);
  fill(*studioBackground, picture->m_defaultBG->picture);
  Pixels merged = m_mainCamera->Photograph(width, height);
  studioModel->sprite = studioBackground->sprite = nullptr;
  studio.SetActive(false);
  return merged;
}
