/*
 * Lists the remote values key by key, and lets the tester filter them and open those that are
 * JSON. Init reads the keys and starts two timed calls, a poll and a deadline; whichever leads to
 * Fetch first, Fetch cancels both and has one key read per tick. ReadNext hides the overlay after
 * the last. The rows' buttons refer to entries of remoteParameter_, so that vector must not grow
 * or be reordered once reading has begun.
 */
#include <algorithm>

#include "base/Json.h"
#include "base/Log.h"
#include "base/Text.h"
#include "core/helpers/JsonHelper.h"
#include "core/services/RemoteReading.h"
#include "devtools/Rows.h"
#include "devtools/console/LongText.h"
#include "devtools/console/PanelBase.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "platform/RemoteConfiguration.h"

namespace ZelqPlugin::DevConsole {
namespace {

using Utility::JsonHelper;

constexpr float longestSilence = 10, timeForEach = 0.05f;
constexpr size_t shownOfJson = 5, longestValue = 3000;

// Shows what the remote configuration says in this run, for each key that the game reads. It changes none.
// It reads by timed calls, which go on while it is hidden.
class RemoteValuePanel final : public PanelBase {
 public:
  Ref<Node> remoteValueView, fetchingOverlay, searchBar, valuePanel;
  Ref<InputField> searchField;
  Ref<Text> valueTitle;
  Ref<LongText> valueText;

  void OnClickSearchBtn() {
    searchField->SetText("");
    searchBar->SetActive(true);
    searchField->BeginTyping();
  }
  void OnSearchValueChanged(const std::string& value) {
    // Opening the search empties the field while the bar is still hidden; that change is passed
    // over here.
    if (searchBar->activeSelf()) Filter(value);
  }
  void OnClickCloseSearch() {
    searchField->SetTextQuietly("");
    searchBar->SetActive(false);
    Filter("");
  }
  void OnClickHideValuePanel() { valuePanel->SetActive(false); }

  FIELDS(remoteValueView, fetchingOverlay, searchBar, valuePanel, searchField, valueTitle, valueText,
         OnClickSearchBtn, OnSearchValueChanged, OnClickCloseSearch, OnClickHideValuePanel)

  void Init() override {
    for (const Json& key : Json::Parse(Resources::Text("RemoteKeys").value_or("")).items())
      remoteParameter_.push_back({key.Text()});
    Every(0, timeForEach, &RemoteValuePanel::AwaitValues);
    // Should the reading not settle in time, the values are shown as they stand.
    After(longestSilence, &RemoteValuePanel::Fetch);
  }
  void MainPanelDisable() override { TellOfUnlistedKeys(); }

 private:
  struct RemoteParameter {
    std::string key, value = {};
    Ref<Node> row = {};
  };

  static std::string GetValueFor(std::string_view paramName) {
    const std::string text = RemoteConfiguration::Text(paramName);
    // Never empty, so that Read and ShowValue can take the front of the cut pieces.
    return text.empty() ? "NULL" : text;
  }

  void AwaitValues() {
    if (RemoteReading::isSettled) Fetch();
  }
  void Fetch() {
    // Drops the poll as well as the deadline; either would otherwise call Fetch again and start
    // the reading calls anew.
    CancelCalls();
    Every(0, timeForEach, &RemoteValuePanel::ReadNext);
  }
  void ReadNext() {
    // Counts on before Read runs, so the first row gets the number 1.
    if (read_ < remoteParameter_.size()) return Read(remoteParameter_[read_++]);
    CancelCalls();
    fetchingOverlay->SetActive(false);
  }

  void Read(RemoteParameter& parameter) {
    parameter.value = GetValueFor(parameter.key);
    const bool isJson = JsonHelper::IsValidJson(parameter.value);
    Node& row = Rows::Add(*remoteValueView);
    parameter.row = row;
    row.SetName(parameter.key);
    Rows::Write(row, "number", std::to_string(read_));
    Rows::Write(row, "key", parameter.key);
    // A JSON value shows just its first 5 characters: {"a":1} becomes {"a":.....
    Rows::Write(row, "value",
                isJson ? CutIntoPieces(parameter.value, shownOfJson).front() + "....." : parameter.value);
    Node& button = *row.FindBelow("showValue");
    button.SetActive(isJson);
    button.Get<Button>()->tap.Add(*this, [this, &parameter] { ShowValue(parameter); });
  }

  void ShowValue(const RemoteParameter& parameter) {
    // Cutting at 2999 tells whether there are 3000 characters or more. Such a value is shown
    // unformatted, up to its 3000th character; one of 2999 is formatted and shown whole.
    const bool isLong = CutIntoPieces(parameter.value, longestValue - 1).size() > 1;
    searchField->EndTyping();
    valuePanel->SetActive(true);
    valueTitle->SetText(parameter.key);
    valueText->SetText(isLong ? CutIntoPieces(parameter.value, longestValue).front()
                              : JsonHelper::FormatJson(parameter.value) + "\n");
  }

  void Filter(std::string_view text) {
    const auto matches = [&](const RemoteParameter& each) { return Contains(each.key, text); };
    // When no key matches, the list stays as it was instead of going blank.
    if (std::ranges::none_of(remoteParameter_, matches)) return;
    // An entry that hasn't been read yet has no row to hide.
    for (const RemoteParameter& each : remoteParameter_)
      if (each.row) each.row->SetActive(matches(each));
    remoteValueView->parent()->SetAnchoredPosition({});
  }

  // An error, so that the console's journeys fail until the list is whole again.
  void TellOfUnlistedKeys() const {
    for (const std::string& key : RemoteReading::keysAskedFor) {
      if (std::ranges::count(remoteParameter_, key, &RemoteParameter::key) == 0)
        LogError("the game reads the remote value \"" + key + "\": add it to assets/RemoteKeys.json");
    }
  }

  std::vector<RemoteParameter> remoteParameter_;
  size_t read_ = 0;
};

const ComponentType<RemoteValuePanel, PanelBase> type;

}  // namespace
}  // namespace ZelqPlugin::DevConsole
