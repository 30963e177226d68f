#pragma once

#include "engine/ui/InputField.h"
#include "ui/pages/InfiniteCarousel.h"
#include "ui/sequences/AnimationSequenceHandler.h"

namespace ZelqPlugin::AnimTween::Demo {

// Shows how a screen adds steps for nodes of its own making. R prepares them, A runs them.
class DemoTest final : public Component {
 public:
  Ref<AnimationSequenceHandler> handler;
  Ref<AnimationSequence> textPrefab;
  Ref<Node> content;
  Ref<Text> state;

  void Play();
  void Signal(const std::string& name) { AnimationSequenceHandler::OnTriggerWaitCallback.Raise(name); }
  FIELDS(handler, textPrefab, content, state, Play, Signal)

 protected:
  void OnStart() override;
  void OnFrame() override;

 private:
  AnimationSequence& AddText(Node& parent, const std::string& name);
};

}  // namespace ZelqPlugin::AnimTween::Demo

namespace ZelqControls::Extensions {

// Shows how pages are given to an InfiniteCarousel, and taken away.
class InfiniteScrollDemoManager final : public Component {
 public:
  Ref<InfiniteCarousel> carousel;
  Ref<Node> pagePrefab, pageButtonPrefab;
  Ref<InputField> jumpToPageInput;
  Ref<Text> state;

  void AddPage();
  void AddPages();
  void RemovePage();
  void Hide() { carousel->Hide(); }
  // Counted from 0.
  void JumpToPage();
  FIELDS(carousel, pagePrefab, pageButtonPrefab, jumpToPageInput, state, AddPage, AddPages, RemovePage, Hide,
         JumpToPage)

 protected:
  void OnCreate() override;

 private:
  Node* NewPage();
  void ShowState(int page);

  int made_ = 0;
};

}  // namespace ZelqControls::Extensions
