#pragma once

#include "voting/ServerApi.h"
#include "voting/ServerRecords.h"

// What the game asks of its server.
namespace APIHandler {

template <class Record>
struct ServerResponse {
  int64_t StatusCode = 0;
  // The server's words first, then those of the connection. Never empty after a failure.
  std::vector<std::string> Errors;
  // Absent after a failure, and when there was nothing to say.
  std::optional<Record> Data;

  bool IsSuccess() const { return Errors.empty(); }
  std::string PrintError() const;
};

class ServerAPIHandler {
 public:
  template <class Record>
  using Callback = std::function<void(const ServerResponse<Record>&)>;

  // The last registration has succeeded, and no question about lost money has failed since.
  static inline bool IsServerApiRegistered = false;

  // ---- Each calls back once, if it is given a callback
  // Address, picture and token may be empty.
  static void RegisterUser(const std::string& socialId, const std::string& userName,
                           const std::string& emailId, const std::string& appVersion,
                           const std::string& pnsToken, const std::string& imageUrl,
                           Callback<RegisterSucess> callback);
  // "events", "events/winnings", "event/claim"; the user may be empty.
  template <class Record>
  static void GetRequest(const std::string& userId, std::string_view urlType, Callback<Record> callback,
                         const WebFields& otherParameters = {}) {
    Zelq::ServerAPI::ServerManager::GetRequest(UrlFor(userId, urlType, otherParameters),
                                               Decoding(std::move(callback)));
  }
  static void SubmitVotingEvents(const std::vector<std::string>& itemApplied, int eventId, int64_t userId,
                                 const std::string& appVersion, int score,
                                 Callback<SuccessResponse> callback);

  // Money that the player has lost, and its claim.
  template <class Record>
  static void RequestRestoreDataFromServer(const std::string& userId, Callback<Record> callback) {
    Ask("users/get_lost_currency", userId, std::move(callback));
  }
  template <class Record>
  static void ClaimRestoreDataFromServer(const std::string& userId, Callback<Record> callback) {
    Ask("users/claim_lost_currency", userId, std::move(callback));
  }

  template <class Record>
  static ServerResponse<Record> GetResponseData(const Zelq::ServerAPI::Response& raw);

 private:
  template <class Record>
  static void Ask(std::string_view path, const std::string& userId, Callback<Record> callback) {
    using Zelq::ServerAPI::ServerManager;
    ServerManager::GetRequest(Zelq::ServerAPI::BaseApiUrl(ServerManager::GetConfig(), path).URL_POST() + "?" +
                                  Http::EncodeFields({{"device_user_id", userId}}),
                              [tell = Decoding(std::move(callback))](const Zelq::ServerAPI::Response& raw) {
                                if (!raw.IsSuccess()) IsServerApiRegistered = false;
                                tell(raw);
                              });
  }
  template <class Record>
  static Zelq::ServerAPI::ServerManager::Callback Decoding(Callback<Record> callback) {
    return [callback = std::move(callback)](const Zelq::ServerAPI::Response& raw) {
      if (callback) callback(GetResponseData<Record>(raw));
    };
  }
  static std::string UrlFor(const std::string& userId, std::string_view urlType, const WebFields& others);
  static std::vector<std::string> ErrorsOf(const Zelq::ServerAPI::Response& raw);
};

std::string Printed(const std::vector<std::string>& errors);

template <class Record>
std::string ServerResponse<Record>::PrintError() const {
  return Printed(Errors);
}

template <class Record>
ServerResponse<Record> ServerAPIHandler::GetResponseData(const Zelq::ServerAPI::Response& raw) {
  ServerResponse<Record> response{.StatusCode = raw.StatusCode};
  if (!raw.IsSuccess())
    response.Errors = ErrorsOf(raw);
  else if (!raw.Data.empty() && !FromJson(response.Data.emplace(), raw.Data))
    response = {raw.StatusCode, {"The answer can't be read"}, {}};
  return response;
}

}  // namespace APIHandler
