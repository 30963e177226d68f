#pragma once

#include "engine/References.h"
#include "engine/ui/Image.h"

// Shows that something is being loaded: a ring that fills and empties, or one that turns.
class LoadingAnim final : public Component {
 public:
  enum class LoadingType { None, Filled, Rotate };

  LoadingType m_type = LoadingType::None;
  Maybe<Image> m_loadingImage, m_rotateImage;
  float m_speed = 1;        // of the filling, in a second
  float m_rotSpeed = 0.5f;  // degrees in a second
  FIELDS(m_type, m_loadingImage, m_rotateImage, m_speed, m_rotSpeed)

 protected:
  void OnEnable() override;

 private:
  Routine Fill();
  Routine Spin();
};
