#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/References.h"
#include "engine/Scenes.h"
#include "engine/ui/Image.h"
#include "ui/popups/PopupPanel.h"

// A scene over what the player sees that shows one panel, made from its template, and goes with it.
class PanelScene : public Component {
 public:
  Ref<Image> m_mainBlackPanel;
  Ref<Node> panels;
  FIELDS(m_mainBlackPanel, panels)

  // Any scene, on top of the others. If it is one with panels, it shows that one.
  static void OpenFor(std::string_view scene, std::string_view panelName);
  // Closes what was opened for that panel at once, whatever has come up over it; also what is about to open.
  static void Dismiss(std::string_view panelName);
  // The panel for which this very scene was opened.
  const std::string& asked() const { return asked_; }
  bool Shows(std::string_view panelName) const;

  // The panel goes with its closing motion, if it has one, and the scene with it; then the action follows.
  // Only the first call counts.
  void Leave(std::function<void()> then = {});
  // At once; itself, also when another one of its kind is open.
  void Unload();

 protected:
  explicit PanelScene(std::string_view scene) : scene_(scene) {}

  void OnCreate() override;
  void OnDestroy() override;
  void OnStart() override;

  // The open scenes of that name, the uppermost first.
  static std::vector<PanelScene*> AllOpen(std::string_view scene);
  template <class Kind>
  Kind* Uppermost() const {
    const std::vector<PanelScene*> all = AllOpen(scene_);
    return all.empty() ? nullptr : static_cast<Kind*>(all.front());
  }

  PopupPanel& Show(std::string_view templatePath, std::string_view panelName);
  // The panel takes the place of the one that is there. Either is found again as it was left.
  void TurnTo(std::string_view templatePath, std::string_view panelName);
  // Null: none is there.
  PopupPanel* panel() const { return panel_ && panel_->node().active() ? panel_.get() : nullptr; }
  void Darken(float alpha);

 private:
  static void Hand(const Scenes::Opening& opening, std::string_view panelName);
  Routine Shrink(std::function<void()> then);

  std::string_view scene_;
  std::string asked_;
  Ref<PopupPanel> panel_;
  bool isLeaving_ = false;
};
