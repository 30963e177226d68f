#pragma once

#include <functional>
#include <string_view>

#include "engine/References.h"
#include "engine/ui/Image.h"
#include "ui/popups/PopupPanel.h"

// A scene over what the player sees that shows one panel, made from its template, and goes with it.
class PanelScene : public Component {
 public:
  Ref<Image> m_mainBlackPanel;
  Ref<Node> panels;
  FIELDS(m_mainBlackPanel, panels)

  bool Shows(std::string_view panelName) const;

 protected:
  explicit PanelScene(std::string_view scene) : scene_(scene) {}

  void OnStart() override;

  PopupPanel& Show(std::string_view templatePath, std::string_view panelName);
  // Null: none is there.
  PopupPanel* panel() const { return panel_ && panel_->node().active() ? panel_.get() : nullptr; }
  void Darken(float alpha);

  // The panel goes with its closing motion, if it has one; then the action follows, once.
  void Shrink(std::function<void()> then);
  void Leave();
  void Unload() const;

 private:
  std::string_view scene_;
  Ref<PopupPanel> panel_;
};
