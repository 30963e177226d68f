#pragma once

#include "voting/ServerApi.h"

// What the game asks of its server, and the records that it answers with.
namespace APIHandler {

struct SuccessResponse {
  std::string success;
  FIELDS(success)
};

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
    ServerManager::GetRequest(ServerManager::UrlOf(path, {{"device_user_id", userId}}),
                              [callback = std::move(callback)](const Zelq::ServerAPI::Response& raw) {
                                callback(GetResponseData<Record>(raw));
                              });
  }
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
