/*
 * Reports on the app, the device and the services, holds a few general switches, and shows a saved
 * game from a file. GeneralPanel fills in most of its texts in Init, and in OnEnable those that
 * can change between showings: the push token and the voting server's address. CloudDataPanel
 * reads its file when its node is enabled. The switches for the world clock and the voting server
 * show the opposite of the flags they store.
 */
#include "analytics/GAHelper.h"
#include "base/EnumNames.h"
#include "base/Format.h"
#include "core/helpers/JsonHelper.h"
#include "core/services/PNSManager.h"
#include "core/start/SettingsSO.h"
#include "devtools/Rows.h"
#include "devtools/console/Console.h"
#include "devtools/console/DevConsoleHandler.h"
#include "devtools/console/LongText.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Screen.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "state/SaveGameManager.h"
#include "state/facades/ZelqPlayerState.h"
#include "ui/Devices.h"
#include "voting/ServerApi.h"

namespace ZelqPlugin::DevConsole {
namespace {

// Shows a copy of the cloud's saved game that a tester has put into the data folder.
class CloudDataPanel final : public Component {
 public:
  Ref<Text> fileName, filePath;
  Ref<LongText> fileText;
  // The size of a piece in Show, not of a line: a text of 10,000 characters goes in as pieces of
  // 4000, 4000 and 2000.
  int charactersPerLine = 4000;

  void OnClickCloseButton() { node().SetActive(false); }
  FIELDS(fileName, filePath, fileText, charactersPerLine, OnClickCloseButton)

 protected:
  void OnEnable() override {
    constexpr std::string_view ending = ".txt";
    // Append adds to what is there, so reading again would show the text twice. While no file is
    // found the flag stays false, and the next showing looks again.
    if (fileFound_) return;
    const std::vector<std::string> files = Files::Data().List("CloudData", ending);
    if (files.empty()) return;
    fileFound_ = true;
    const std::string file = "CloudData/" + files.front();
    // Cuts off the ending: of the 8 characters of "save.txt" the first 4 remain.
    fileName->SetText(files.front().substr(0, files.front().size() - ending.size()));
    filePath->SetText(Files::Data().PathOf(file));
    Show(Files::Data().Read(file).value_or(""));
  }

 private:
  void Show(const std::string& text) {
    using Utility::JsonHelper;
    // A text that isn't JSON goes in as it is, so a damaged copy can still be looked at.
    if (!JsonHelper::IsValidJson(text)) return fileText->Append(text);
    const auto length = static_cast<size_t>(charactersPerLine);
    // A piece starts a new row of the text, so a cut may break a line of the JSON in two.
    for (const std::string& piece : CutIntoPieces(JsonHelper::FormatJson(text), length))
      fileText->Append(piece);
  }

  bool fileFound_ = false;
};

// What the app, the device and the services say of themselves.
class GeneralPanel final : public PanelBase {
 public:
  Ref<Text> application, pushToken, worldClockText, serverLinkText;
  Ref<Node> message, cloudDataPanel;
  Ref<Toggle> worldClock, dailyReward, debugEvents, logs, serverLink, showFps;

  void OnClickWorldClock(bool value) {
    // The toggle says that the clock is on, the flag that it is off; hence the reversal here and
    // in Init.
    Console::WORLD_CLOCK_OFF = !value;
    ShowWorldClock();
  }
  void OnClickShowDailyReward(bool value) {
    Console::SHOW_DAILY_REWARDS = value;
    Console::DevConsoleEvents.Raise("ShowDailyRewards", value);
  }
  void OnClickShowLogs(bool value) { Console::SHOW_LOGS_MSG = value; }
  void OnValueChangedVotingServerLink(bool value) { Console::VOTING_SERVER_LINK_USE_DEV = !value; }
  // The meter belongs to the handler, whose instance must exist by then.
  void OnValueChangedShowFPS(bool value) { DevConsoleHandler::instance->ToggleShowFPS(value); }
  void OnClickDeleteCloudData() { SaveGameManager::Instance().Delete(); }
  void OnClickShowCloudData() { cloudDataPanel->SetActive(true); }

  FIELDS(application, pushToken, worldClockText, serverLinkText, message, cloudDataPanel, worldClock,
         dailyReward, debugEvents, logs, serverLink, showFps, OnClickWorldClock, OnClickShowDailyReward,
         OnClickShowLogs, OnValueChangedVotingServerLink, OnValueChangedShowFPS, OnClickDeleteCloudData,
         OnClickShowCloudData)

  void Init() override {
    if (const auto app = CustomProjectSettings::SettingsSO::Load())
      application->SetText(
          Format("{0} v{1}({2})", app->productName(), app->bundleVersion(), app->versionCode()));
    // The rows are added without clearing earlier ones, so Init may run just once. They tell the
    // state of that moment: a later change of language does not show.
    for (const std::string& line : AboutTheDevice()) Rows::Add(*message).Get<Text>()->SetText(line);
    ShowWorldClock();
    worldClock->SetOnQuietly(!Console::WORLD_CLOCK_OFF);
    dailyReward->SetOnQuietly(Console::SHOW_DAILY_REWARDS);
    debugEvents->SetOnQuietly(GAHelper::TEST_DEBUG_EVENTS);
    logs->SetOnQuietly(Console::SHOW_LOGS_MSG);
    showFps->SetOnQuietly(Console::SHOW_FPS);
  }

 protected:
  void OnEnable() override {
    // Read at each showing, because the token may arrive after Init. Without a manager it counts
    // as not received.
    const std::string token = PNSManager::instance ? PNSManager::instance->pnsToken : "";
    pushToken->SetText(token.empty() ? "Not received check after sometime" : token);
    const bool usesDev = Console::VOTING_SERVER_LINK_USE_DEV;
    serverLinkText->SetText((usesDev ? "DEV URL = " : "LIVE URL = ") +
                            Zelq::ServerAPI::ServerManager::GetConfig().baseUrl);
    serverLink->SetOnQuietly(!usesDev);
  }

 private:
  static std::vector<std::string> AboutTheDevice() {
    return {Format("System Langnguage: {0}", Device::Language()),
            Format("DeviceType: {0} :: Game Lane: {1}", NameOf(Devices::GetDeviceType()),
                   NameOf(*ZelqPlayerState::CurrentLanguage)),
            Format("Device Model: {0} :: Device Name: {1}", Device::Model(), Device::Name()),
            Format("Device Type: {0} :: UniqueIdentifier: {1}", "Handheld", Device::Id()),
            Format("Screen=> Widht: {0} :: Height: {1}", Screen::Size().x, Screen::Size().y),
            Format("System Memory Size: {0} :: OS: {1}", Device::MemoryMegabytes(), Device::System())};
  }

  void ShowWorldClock() {
    worldClockText->SetText(Console::WORLD_CLOCK_OFF ? "World Clock is OFF." : "World Clock is ON.");
  }
};

const ComponentType<CloudDataPanel> cloudType;
const ComponentType<GeneralPanel, PanelBase> type;

}  // namespace
}  // namespace ZelqPlugin::DevConsole
