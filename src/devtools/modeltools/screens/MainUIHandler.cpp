#include <algorithm>

#include "base/EnumNames.h"
#include "base/Format.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/data/GameVariables.h"
#include "devtools/modeltools/CameraController.h"
#include "devtools/modeltools/ToolsManager.h"
#include "devtools/modeltools/screens/CanvasesUI.h"
#include "devtools/modeltools/screens/ItemToolsUI.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/OnScreen.h"
#include "engine/ui/Screen.h"
#include "state/facades/Preference.h"
#include "ui/Devices.h"

namespace Zelq::ModelTools {
namespace {

using MyGame::Category;

constexpr Preference<bool> iPadToggle{"Device_iPad_Toggle_12345"};
constexpr Category seenFromNear[] = {Category::Hair,   Category::Jewellery, Category::Eyes,
                                     Category::Lips,   Category::Skintone,  Category::Face,
                                     Category::Addons, Category::Blush};

ToolsManager& Tools() { return *ToolsManager::Instance; }

std::string Report(const LayoutStore::Saving& saving) {
  std::string text = Format("Saved {0} files to {1}/", saving.written, saving.folder);
  if (!saving.failed.empty()) text += "\nCould not write: " + Join(saving.failed, ", ");
  if (!saving.skipped.empty()) text += "\nSkipped, never loaded: " + Join(saving.skipped, ", ");
  return text;
}

// The layout tool's screen: the designer loads a theme and a model, dresses it, edits the pieces and saves
// all.
class MainUIHandler final : public Component {
 public:
  Ref<LayeringToolsUI> layeringToolsUI;
  Ref<CordinationToolsUI> cordinationToolsUI;
  Ref<SideCanvasHandlerUI> m_sideCanvasHandlerUI;
  Ref<ThumbnailHandlerUI> m_thumbnailHandlerUI;
  Ref<Dropdown> m_themeDropdown, m_modelDropdown;
  Ref<Button> m_loadButton, showMaskImageButton;
  Ref<Node> m_openButton, m_selectionPanel, m_sidePanel, m_rightSidePanel, stage, notice;
  Ref<Text> m_currentThemeText, m_currentModelText, m_currentToolsText, versionText, noticeText;
  Ref<Camera> dressUpCamera, canvasCamera;

  // ---- The choice
  void OnClickOpenButton() {
    ShowSelection(true);
    m_loadButton->interactable = false;
  }
  void OnClickCloseButton() {
    ShowSelection(false);
    ShowPanels(true);
  }
  void OnThemeDropdownValueChanged(int value) { Choose(m_currentSelectedTheme_, *m_themeDropdown, value); }
  void OnModelDropdownValueChanged(int value) { Choose(m_currentSelectedModel_, *m_modelDropdown, value); }

  void OnClickLoadButton() {
    using MyGame::GameVariables;
    OnClickCloseButton();
    int64_t model = 0;
    EnumNames::Of<MyGame::CharacterPose>().Find(m_currentSelectedModel_, model);
    if (!Tools().LoadCanvasItems(GameVariables::GetSubCategoryByName(m_currentSelectedTheme_),
                                 static_cast<MyGame::CharacterPose>(model)))
      return Tell("There is no figure of " + m_currentSelectedModel_);
    m_currentThemeText->SetText(m_currentSelectedTheme_);
    m_currentModelText->SetText(m_currentSelectedModel_);
    OnClickNotice();
    ToggleCamera(false);
    m_sideCanvasHandlerUI->InitSideCanvas();
    m_thumbnailHandlerUI->ResetValues();
    dressUpCamera->Get<CameraController>()->SetTarget(&Tools().GetCurrentCharacter()->node());
  }

  // ---- The other buttons
  void OnClickToggleTools() { ShowLayering(!layeringToolsUI->node().activeSelf()); }
  void OnToggleUIButtonClick() { ShowPanels(!m_sidePanel->activeSelf()); }
  void OnClickToggleCameraButton() { ToggleCamera(!canvasCamera->node().activeSelf()); }
  void OnClickResetItems() { Tools().ResetCharacter(); }
  void OnClickNotice() { notice->SetActive(false); }

  void OnClickSaveAllDataButton() {
    Tools().layouts.SaveAllOutfitDataJSON().Then(
        *this, [this](const Request<LayoutStore::Saving>& saved) { Tell(Report(saved.answer())); });
  }

  void OnClickShowHideMaskImage() {
    SpriteRenderer& shape = *Tools().GetCurrentCharacter()->m_maskItem;
    shape.SetEnabled(!shape.enabled());
  }

  void ToggleiPadResolution() {
    iPadToggle = !iPadToggle;
    Log(Format("Toggle Ipad is On: {0}", static_cast<bool>(iPadToggle)));
    SetUpCamera();
    Tools().ManageModelPosition();
  }

  FIELDS(layeringToolsUI, cordinationToolsUI, m_sideCanvasHandlerUI, m_thumbnailHandlerUI, m_themeDropdown,
         m_modelDropdown, m_loadButton, showMaskImageButton, m_openButton, m_selectionPanel, m_sidePanel,
         m_rightSidePanel, stage, notice, m_currentThemeText, m_currentModelText, m_currentToolsText,
         versionText, noticeText, dressUpCamera, canvasCamera, OnClickOpenButton, OnClickCloseButton,
         OnThemeDropdownValueChanged, OnModelDropdownValueChanged, OnClickLoadButton, OnClickToggleTools,
         OnToggleUIButtonClick, OnClickToggleCameraButton, OnClickResetItems, OnClickNotice,
         OnClickSaveAllDataButton, OnClickShowHideMaskImage, ToggleiPadResolution)

 protected:
  void OnStart() override {
    for (std::string& theme : ToolsContent::ThemeNames()) m_themeDropdown->AddOption(std::move(theme));
    for (std::string& model : Tools().toolsContent().ModelNames())
      m_modelDropdown->AddOption(std::move(model));
    versionText->SetText(Format("Layout tool {0}", ToolsManager::version));
    ShowLayering(true);
    SetUpCamera();

    m_sideCanvasHandlerUI->OnCanvasSelected.Add(*this, &MainUIHandler::OnCanvasSelected);
    Tools().OnPictureMissing.Add(*this, &MainUIHandler::Tell);
    for (const Ref<CharacterHandler>& each : Tools().m_characterHandler) {
      each->OnItemChanged.Add(*this, [this](Category category, SpriteRenderer* item) {
        if (category != Category::Skintone) Select(category, item);
      });
      each->OnMaskAppliedEvent.Add(*this,
                                   [this](bool isApplied) { showMaskImageButton->interactable = isApplied; });
    }
  }

  // The figure has the room between the bars, in a window of any shape.
  void OnLateFrame() override {
    const Rect area = OnScreen::VisibleArea(*stage);
    const Vec2 screen = Screen::Size();
    if (area.height <= 0) return;
    dressUpCamera->viewport = canvasCamera->viewport = {0, area.y / screen.y, 1, area.height / screen.y};
  }

 private:
  void ShowSelection(bool shown) {
    m_selectionPanel->SetActive(shown);
    m_openButton->SetActive(!shown);
  }

  // The first option only invites to choose.
  void Choose(std::string& chosen, const Dropdown& list, int value) {
    if (value == 0) return;
    chosen = list.options[static_cast<size_t>(value)];
    m_loadButton->interactable = !m_currentSelectedTheme_.empty() && !m_currentSelectedModel_.empty();
  }

  void OnCanvasSelected(Category category) {
    m_thumbnailHandlerUI->InitThumbnailItems(category);
    Log(Format("OnCanvasSelected************::::::::{0}", NameOf(category)));
    Select(category, Tools().GetCurrentCharacter()->GetItem(category));
    ToggleCamera(std::ranges::count(seenFromNear, category) > 0);
  }

  void Select(Category category, SpriteRenderer* item) {
    layeringToolsUI->InitItem(category, item);
    cordinationToolsUI->InitItem(category, item);
  }

  void ShowPanels(bool shown) {
    m_sidePanel->SetActive(shown);
    m_rightSidePanel->SetActive(shown);
  }

  void ShowLayering(bool shown) {
    layeringToolsUI->node().SetActive(shown);
    cordinationToolsUI->node().SetActive(!shown);
    m_currentToolsText->SetText(shown ? "Toggle to\nCoordination Tools" : "Toggle to\nLayering Tools");
  }

  void SetUpCamera() {
    const Devices::DeviceType device = Devices::GetDeviceType();
    if (device != Devices::DeviceType::NONE)
      dressUpCamera->fieldOfView = device == Devices::DeviceType::IPAD ? 62 : 64;
  }

  void ToggleCamera(bool shown) {
    if (const CharacterHandler* model = Tools().GetCurrentCharacter())
      canvasCamera->node().parent()->SetPosition(model->face->position());
    canvasCamera->node().SetActive(shown);
    dressUpCamera->node().SetActive(!shown);
  }

  void Tell(const std::string& text) {
    noticeText->SetText(text);
    notice->SetActive(true);
  }

  std::string m_currentSelectedTheme_, m_currentSelectedModel_;
};

const ComponentType<MainUIHandler> type;

}  // namespace
}  // namespace Zelq::ModelTools
