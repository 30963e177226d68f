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

void ServerManager::PostRequest(std::string url, WebFields body, Callback callback,
                                const std::vector<RequestHeader>& headers, PostContentType contentType) {
  WebFields all;
  for (const auto& [key, value] : headers) all.push_back({key, value});
  if (const std::string type = GetContentType(contentType); !type.empty())
    all.push_back({"Content-Type", type});
  Http::Post(std::move(url), std::move(body), std::move(all))
      .ThenForever(
          [callback = std::move(callback)](const Request<WebReply>& request) { callback(Read(request)); });
}

std::string ServerManager::GetContentType(PostContentType contentType) {
  if (contentType == PostContentType::JSON) return "application/json";
  return contentType == PostContentType::IMAGE ? "application/image" : "";
}

std::string BaseApiUrl::URL_GET() const {
  WebFields all{{"game_id", game_id}, {"lang", lang}};
  all.insert(all.end(), otherParameters.begin(), otherParameters.end());
  return URL_POST() + "?" + Http::EncodeFields(all);
}

}  // namespace Zelq::ServerAPI
