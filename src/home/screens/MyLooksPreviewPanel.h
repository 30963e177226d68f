#pragma once

#include "analytics/Vocabulary.h"
#include "engine/graphics/Camera.h"
#include "engine/graphics/SpriteRenderer.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Text.h"
#include "home/screens/LookPicture.h"

// A look that has grown out of its tile to fill the screen. From here it is shared, and its level played
// again.
class MyLooksPreviewPanel final : public Component {
 public:
  Ref<LookPicture> picture;
  Ref<Image> backdrop;
  Ref<CanvasGroup> controls;
  Ref<Text> m_eventNameText, m_scoreText;
  Ref<Node> m_replayButton;
  // Far from all else in the world: where a small picture is photographed before its background.
  Ref<Camera> m_mainCamera;
  Ref<SpriteRenderer> studioModel, studioBackground;

  void PreviewLooks(const ProfileFile& look, const LookPicture& tile);
  void OnClickShareButton();
  void OnClickReplayButton();
  void OnClickCloseButton() { Start(ClosePanel()); }

  FIELDS(picture, backdrop, controls, m_eventNameText, m_scoreText, m_replayButton, m_mainCamera, studioModel,
         studioBackground, OnClickShareButton, OnClickReplayButton, OnClickCloseButton)

 private:
  Routine Grow();
  Routine ClosePanel();
  Routine Travel(Vec3 place, float scale, float alpha);
  Routine MergeAndShareTexture();
  Pixels MergeWithBackground();
  void Report(const char* modeDetail, GameAction action) const;

  ProfileFile look_;
  Vec3 tilePlace_;
  float tileScale_ = 1;
  Running sharing_;
};
