/*
 * Runs trial votes through routines that wait for one answer at a time. FetchEvents fills the list
 * of events, the tester marks some, and SubmitVoting registers the users and then submits a look
 * per user and marked event. A callback wrapped by Taking handles the reply and then finishes a
 * Request, which lets the routine go on. The users of the last run are kept for the list of what
 * they wore; hiding the panel clears that list's rows but keeps the events and the marks.
 */
#include <memory>
#include <optional>

#include "base/Date.h"
#include "base/Find.h"
#include "base/Format.h"
#include "base/Random.h"
#include "base/Text.h"
#include "core/services/Social.h"
#include "devtools/Rows.h"
#include "devtools/console/LongText.h"
#include "devtools/console/PanelBase.h"
#include "devtools/console/TestUsers.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Button.h"
#include "engine/ui/Toggle.h"
#include "state/facades/ZelqGameConstants.h"
#include "voting/ServerAPIHandler.h"

namespace ZelqPlugin::DevConsole {
namespace {

using APIHandler::ServerAPIHandler;
using APIHandler::ServerResponse;
using Users = std::vector<UserDetails>;

std::string Version() { return ToText(*ZelqGameConstants::INSTALLED_VERSION); }

// Tries the game's server: made-up players register, and submit random looks to the chosen events. A run ends
// when the panel is hidden; the answer that was on its way is still logged.
class ServerApiPanel final : public PanelBase {
 public:
  Ref<Text> header, sliderText, selectionText, userIdText, userNameText;
  Ref<Node> eventRow, userRow, submitButton, showUsersButton, userList, appliedItemsPanel;
  Ref<LongText> log, appliedItems;

  void OnSliderValueChanged(float value) {
    // Truncates, so 2.9 gives 2 users. A run takes the number when it starts; moving the slider
    // later doesn't change it.
    totalUsers_ = static_cast<int>(value);
    sliderText->SetText(ToText(totalUsers_));
  }
  void OnClickFetchEventData() { Start(FetchEvents()); }
  void OnClickSubmitVoting() {
    // The routine takes the list by value, so a fetch during the run can't pull it away.
    if (votingEventsData_) Start(SubmitVoting(votingEventsData_->GetEventList()));
  }
  void OnClickShowAllUserDetails() {
    if (!userDetailList_) return;
    // Reads and sets the flag in one step: the rows are built at the first opening and kept until
    // OnDisable clears them.
    if (!std::exchange(hasUserRows_, true))
      for (const UserDetails& user : *userDetailList_) AddUserRow(user);
    userList->SetActive(true);
  }
  void OnClickCloseAllUserPanel() { userList->SetActive(false); }
  void OnClickCloseItemAppliedPanel() {
    appliedItemsPanel->SetActive(false);
    // Emptied because OnClickShowItemApplied appends; the next user's looks would otherwise follow
    // these.
    appliedItems->SetText("");
  }

  FIELDS(header, sliderText, selectionText, userIdText, userNameText, eventRow, userRow, submitButton,
         showUsersButton, userList, appliedItemsPanel, log, appliedItems, OnSliderValueChanged,
         OnClickFetchEventData, OnClickSubmitVoting, OnClickShowAllUserDetails, OnClickCloseAllUserPanel,
         OnClickCloseItemAppliedPanel)

 protected:
  void OnEnable() override {
    const Social& social = Social::Instance();
    const bool isRegistered = ServerAPIHandler::IsServerApiRegistered;
    header->align = isRegistered ? Align::Left : Align::Center;
    header->SetText(isRegistered
                        ? Format("USER SERVER ID: {0}     NAME: {1}     SOCIAL ID: {2}",
                                 *ZelqGameConstants::ServerUserId, social.FirstName(), social.PlayerId())
                        : "NOT LOGIN TO SERVER");
  }

  void OnDisable() override {
    // When the app ends, what is below has gone first.
    if (!userRow || !appliedItems) return;
    Rows::Clear(*userRow);
    // Goes with the clearing above: if it stayed true, the next opening would show no users.
    hasUserRows_ = false;
    OnClickCloseAllUserPanel();
    OnClickCloseItemAppliedPanel();
  }

 private:
  void AddLog(std::string_view message) {
    const Date::Reading now = Date::Now().Read();
    log->Append(Format("[{0}:{1}:{2}] {3}\n", now.hour, now.minute, now.second, message));
    log->ShowEnd();
  }

  // A callback for the client. It outlives the routine that waits for `answered`, but not the panel.
  template <class Record>
  ServerAPIHandler::Callback<Record> Taking(Request<Nothing> answered,
                                            ServerAPIHandler::Callback<Record> take) {
    // The panel may be gone when the reply comes, and then take must not run, as it uses the
    // panel. It runs before Finish because the waiting routine relies on its results, such as the
    // server id that Submit sends. A failed reply finishes the request too, so it doesn't hold up
    // the run.
    return [=, alive = life()](const ServerResponse<Record>& reply) {
      if (!alive.expired()) take(reply);
      answered.Finish({});
    };
  }

  // ---- Events

  Routine FetchEvents() {
    using APIHandler::VotingEvents;
    AddLog("Fetching Events from Server");
    const Request<Nothing> answered;
    const auto take = [this](const ServerResponse<VotingEvents>& reply) {
      if (reply.IsSuccess()) ShowEvents(reply.Data);
      AddLog(votingEventsData_ ? Format("Fetched Data from server: Contains {0} list of data.",
                                        votingEventsData_->GetEventList().size())
                               : "Data didn't fetched from server");
    };
    ServerAPIHandler::GetRequest<VotingEvents>("", "events", Taking<VotingEvents>(answered, take));
    co_await answered;
  }

  void ShowEvents(const std::optional<APIHandler::VotingEvents>& events) {
    // A successful reply can still come without data; then the list is emptied and the text says
    // so.
    votingEventsData_ = events;
    selectionText->SetText(events ? "Select events to submit Voting Events" : "No events from server.");
    Rows::Clear(*eventRow);
    if (!events) return;
    for (const APIHandler::EventData& event : events->GetEventList()) {
      Node& row = Rows::Add(*eventRow);
      row.SetName(ToText(event.event_id));
      Rows::Write(row, "EventIdText", Format("E.ID = {0}", event.event_id));
      Rows::Write(row, "LevelNoText", Format("Level = {0}", event.level_no));
      Rows::Write(row, "LevelNameText", LevelNameOf(event.level_no, event.mode));
      auto& toggle = *row.Get<Toggle>();
      // Marks outlive a fetch. An id that the new list lacks stays in the set, but SubmitVoting
      // goes through the events and so passes over it.
      toggle.SetOnQuietly(selectedEvent_.contains(event.event_id));
      // Takes the id by value, since the next fetch replaces the list that the event is in.
      toggle.changed.Add(*this, [this, id = event.event_id](bool select) { SelectEvent(id, select); });
    }
  }

  void SelectEvent(int eventId, bool select) {
    if (select)
      selectedEvent_.insert(eventId);
    else
      selectedEvent_.erase(eventId);
    submitButton->SetActive(!selectedEvent_.empty());
  }

  // ---- A run. It has events and users of its own, which a later fetch or run leaves alone

  Routine SubmitVoting(std::vector<APIHandler::EventData> events) {
    const std::shared_ptr<Users> users = userDetailList_ = std::make_shared<Users>();
    // All users are made before the first registration, since growing the vector could move those
    // that pointers already refer to.
    for (int number = 1; number <= totalUsers_; ++number) users->emplace_back(number);
    // The pointer shares ownership of the whole list but points to one user, so a reply that comes
    // after the run has ended still writes to a living object.
    for (UserDetails& user : *users) co_await Register({users, &user});
    for (const APIHandler::EventData& event : events) {
      // Asked as each event's turn comes, so unmarking one during the run still leaves it out.
      // With 3 users and 2 marked events there are 3 registrations and 6 submissions, one after
      // the other.
      if (!selectedEvent_.contains(event.event_id)) continue;
      // Shared by the draws for one event, and empty again for the next.
      std::set<std::string> previousItemApplied;
      for (UserDetails& user : *users)
        co_await Submit(user, event, DrawLook(event.level_no, previousItemApplied));
    }
    showUsersButton->SetActive(true);
  }

  Request<Nothing> Register(const std::shared_ptr<UserDetails>& user) {
    using APIHandler::RegisterSucess;
    const Request<Nothing> answered;
    const auto take = [this, user](const ServerResponse<RegisterSucess>& reply) {
      if (!reply.IsSuccess() || !reply.Data) return;
      user->userServerId = reply.Data->user_id;
      AddLog(Format("FOUND USER: USERID = {0} :: NAME = {1}", user->userServerId, user->username));
    };
    ServerAPIHandler::RegisterUser(user->userSocialIds, user->username, "", Version(), "", TestPictureLink(),
                                   Taking<RegisterSucess>(answered, take));
    return answered;
  }

  Request<Nothing> Submit(UserDetails& user, const APIHandler::EventData& event,
                          const std::vector<std::string>& look) {
    using APIHandler::SuccessResponse;
    // Noted before the answer, so the list of looks also holds those that the server refused.
    user.UpdateAppliedItemList({event.event_id, event.level_no, event.mode, look});
    const Request<Nothing> answered;
    // The user is captured as a copy, as the reply may come when the run and its users are gone.
    // Register's answer is in by now, so the copy has the id that it brought.
    const auto take = [this, user, id = event.event_id](const ServerResponse<SuccessResponse>& reply) {
      AddLog(reply.IsSuccess() ? Format("Event {0} is Submited for USERID = {1} :: NAME = {2}", id,
                                        user.userServerId, user.username)
                               : Format("Cannot Submit Event {0} reason = {1}", id, reply.PrintError()));
    };
    ServerAPIHandler::SubmitVotingEvents(look, event.event_id, user.userServerId, Version(),
                                         Random::Between(3, 7), Taking<SuccessResponse>(answered, take));
    return answered;
  }

  // ---- What the users wore

  void AddUserRow(const UserDetails& user) {
    Node& row = Rows::Add(*userRow);
    row.SetName(ToText(user.userServerId));
    Rows::Write(row, "UserId", ToText(user.userServerId));
    Rows::Write(row, "UserName", user.username);
    // Goes by id and not by reference, because the next run replaces the list.
    row.Get<Button>()->tap.Add(*this, [this, id = user.userServerId] { OnClickShowItemApplied(id); });
  }

  void OnClickShowItemApplied(int64_t userServerId) {
    // Looks among the users of the last run. Rows are made from such a list, so there is one by
    // the time of a tap; an id that it doesn't contain is passed over.
    const UserDetails* user = FindBy(*userDetailList_, userServerId, &UserDetails::userServerId);
    if (!user) return;
    userIdText->SetText(Format("User Server ID: {0}", userServerId));
    userNameText->SetText("User Name: " + user->username);
    for (const UserEventPlayed& played : user->userEventPlayedList) appliedItems->Append(played.Describe());
    appliedItemsPanel->SetActive(true);
  }

  int totalUsers_ = 1;
  std::optional<APIHandler::VotingEvents> votingEventsData_;
  std::set<int> selectedEvent_;
  std::shared_ptr<Users> userDetailList_;  // of the last run
  bool hasUserRows_ = false;
};

const ComponentType<ServerApiPanel, PanelBase> type;

}  // namespace
}  // namespace ZelqPlugin::DevConsole
