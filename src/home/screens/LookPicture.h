#pragma once

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "home/SavedLooks.h"

// Shows a saved look's picture, a small one before its level's background. The file is read off the frame.
class LookPicture final : public Component {
 public:
  Ref<Image> m_looksImage, m_defaultBG;
  // A tile doesn't need every pixel.
  bool keepsSmallCopy = false;
  FIELDS(m_looksImage, m_defaultBG, keepsSmallCopy)

  // What it shows stays until the new one has come.
  void Load(const ProfileFile& look);
  void ShowTheSameAs(const LookPicture& other);
  // Gives its memory back.
  void Clear();

  bool IsLoading() const { return !loading_.ended(); }
  bool IsWanted() const { return isWanted_; }
  bool LacksBackground() const { return lacksBackground_; }

 protected:
  void OnCreate() override { Clear(); }
  void OnDisable() override { Clear(); }

 private:
  Routine Develop(ProfileFile look);
  void Show(SpritePointer picture, SpritePointer background);

  Running loading_;
  bool isWanted_ = false, lacksBackground_ = false;
};
