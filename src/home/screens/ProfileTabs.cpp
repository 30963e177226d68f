#include "analytics/catalogue/ProfileEvents.h"
#include "base/Random.h"
#include "base/Text.h"
#include "engine/ComponentKind.h"
#include "engine/ui/GraphicTweens.h"
#include "engine/ui/Toggle.h"
#include "home/screens/ProfileScreen.h"
#include "ui/TextLocalization.h"

// A bar of tabs. Of the pages, that one shows whose name is part of the chosen tab's.
class ToggleButtonHandlerUI final : public Component {
 public:
  Ref<Node> pages;
  FIELDS(pages)

 protected:
  void OnStart() override {
    std::vector<Toggle*> toggles;
    node().Collect(toggles);
    for (Toggle* toggle : toggles) {
      toggle->chosen.Add(*this, [this, toggle] { OnToggleChanged(toggle->node().name()); });
      if (toggle->on) OnToggleChanged(toggle->node().name());
    }
  }

 private:
  void OnToggleChanged(const std::string& tab) {
    if (ProfileScreen::Instance)
      ZelqFireBaseEvents::TapProfile(SourceOf(tab, ProfileScreen::Instance->isClosetPanelActive()));
    for (const auto& page : pages->children()) page->SetActive(Contains(tab, page->name()));
  }

  static std::string_view SourceOf(std::string_view tab, bool isInCloset) {
    constexpr struct {
      std::string_view tab, amongLooks, inCloset;
    } sources[] = {{"MyLook_Toggle", "my_looks", "my_looks"},
                   {"MyCloset_Toggle", "my_closet", "my_closet"},
                   {"StyleEvent_Toggle", "my_looks_mp", "my_looks_mp"},
                   {"StyleDiary_Toggle", "my_looks_sp", "my_looks_sp"},
                   {"Style_Toggle", "", "owned_sp_mp"},
                   {"SuperStarStudio_Toggle", "my_looks_sss", "owned_sss"}};
    for (const auto& each : sources)
      if (each.tab == tab) return isInCloset ? each.inCloset : each.amongLooks;
    return "";
  }
};

// Has other words for each wait.
class ProfileLoadingText final : public Component {
 public:
  Ref<Text> m_loadingText;
  FIELDS(m_loadingText)

 protected:
  void OnEnable() override {
    TextLocalization::GetText("load_look_text_" + ToText(Random::Between(1, 3)), m_loadingText.get());
    // A page that is there at once needs no words.
    Present(*m_loadingText->node().parent(), 0.15f, 0.1f);
  }
};

static const ComponentType<ToggleButtonHandlerUI> barType;
static const ComponentType<ProfileLoadingText> textType;
