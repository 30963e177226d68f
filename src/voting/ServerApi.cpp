#include "voting/ServerApi.h"

#include "base/Text.h"
#include "engine/Resources.h"

namespace Zelq::ServerAPI {

namespace {

Response Read(const Request<WebReply>& request) {
  const WebReply& reply = request.answer();
  Response response{.StatusCode = reply.status, .Error = request.error(), .Data = reply.body};
  if (!request.done() && response.Error.empty()) response.Error = "The request failed";
  if (Contains(reply.body, "errors")) FromJson(response.ErrorFromServer.emplace(), reply.body);
  return response;
}

}  // namespace

const ServerApiConfig& ServerManager::GetConfig() {
  static const auto config = Resources::Data<ServerApiConfig>("Configs/ServerApiConfig");
  return *config;
}

void ServerManager::GetRequest(std::string url, Callback callback) {
  Http::Get(std::move(url)).ThenForever([callback = std::move(callback)](const Request<WebReply>& request) {
    Response response = Read(request);
    if (response.Data.empty() && response.Error.empty()) response.Error = "Data is empty";
    callback(response);
  });
}

void ServerManager::PostRequest(std::string url, WebFields body, Callback callback, WebFields headers) {
  Http::Post(std::move(url), std::move(body), std::move(headers))
      .ThenForever(
          [callback = std::move(callback)](const Request<WebReply>& request) { callback(Read(request)); });
}

std::string ServerManager::UrlOf(std::string_view path, const WebFields& parameters) {
  const std::string query = parameters.empty() ? "" : "?" + Http::EncodeFields(parameters);
  return GetConfig().baseUrl + std::string(path) + query;
}

std::string ServerManager::GameUrlOf(std::string_view path, const WebFields& parameters) {
  WebFields all{{"game_id", GetConfig().gameId}, {"lang", GetConfig().lang}};
  all.insert(all.end(), parameters.begin(), parameters.end());
  return UrlOf(path, all);
}

}  // namespace Zelq::ServerAPI
