#include "voting/ServerAPIHandler.h"

#include <algorithm>

#include "base/Text.h"

namespace APIHandler {

using Zelq::ServerAPI::BaseApiUrl;
using Zelq::ServerAPI::ServerManager;

static constexpr const char* os = "android";

std::string Printed(const std::vector<std::string>& errors) {
  return errors.empty() ? "Errors" : "Errors = " + Join(errors, " :: ");
}

void ServerAPIHandler::RegisterUser(const std::string& socialId, const std::string& userName,
                                    const std::string& emailId, const std::string& appVersion,
                                    const std::string& pnsToken, const std::string& imageUrl,
                                    Callback<RegisterSucess> callback) {
  WebFields fields{{"social_id", socialId}, {"user_name", userName}, {"v", appVersion}, {"os", os}};
  if (!emailId.empty()) fields.push_back({"emailAddress", emailId});
  if (!imageUrl.empty()) fields.push_back({"player_image", imageUrl});
  if (!pnsToken.empty()) fields.push_back({"pns_token_id", pnsToken});
  const auto note = [callback = std::move(callback)](const ServerResponse<RegisterSucess>& response) {
    IsServerApiRegistered = response.IsSuccess();
    if (callback) callback(response);
  };
  GetRequest<RegisterSucess>("", "register", note, fields);
}

void ServerAPIHandler::SubmitVotingEvents(const std::vector<std::string>& itemApplied, int eventId,
                                          int64_t userId, const std::string& appVersion, int score,
                                          Callback<SuccessResponse> callback) {
  ServerManager::PostRequest(BaseApiUrl(ServerManager::GetConfig(), "event/submit").URL_POST(),
                             {{"items_applied", Join(itemApplied, ",")},
                              {"event_id", std::to_string(eventId)},
                              {"user_id", std::to_string(userId)},
                              {"game_id", ServerManager::GetConfig().gameId},
                              {"score", std::to_string(score)},
                              {"v", appVersion},
                              {"os", os}},
                             Decoding(std::move(callback)));
}

std::string ServerAPIHandler::UrlFor(const std::string& userId, std::string_view urlType,
                                     const WebFields& others) {
  WebFields fields;
  if (!userId.empty()) fields.push_back({"user_id", userId});
  for (const auto& other : others) {
    const auto same = std::ranges::find(fields, other.name, &WebField::name);
    (same == fields.end() ? fields.emplace_back() : *same) = other;
  }
  return BaseApiUrl(ServerManager::GetConfig(), urlType, fields).URL_GET();
}

std::vector<std::string> ServerAPIHandler::ErrorsOf(const Zelq::ServerAPI::Response& raw) {
  std::vector<std::string> errors;
  if (raw.ErrorFromServer) {
    for (const auto& each : raw.ErrorFromServer->errors) errors.push_back(each.message);
  }
  if (!raw.Error.empty()) errors.push_back(raw.Error);
  if (errors.empty()) errors.push_back(raw.Data);
  return errors;
}

}  // namespace APIHandler
