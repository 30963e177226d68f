#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "base/Fields.h"
#include "platform/Http.h"

// The way to the game's own server. Each request calls back exactly once; nothing is tried again, and the
// player sees nothing of it.
namespace Zelq::ServerAPI {

struct ServerApiConfig {
  std::string baseUrl, gameId = "bruq", lang = "en";
  FIELDS(baseUrl, gameId, lang)
};

// The address of one question to the server.
struct BaseApiUrl {
  std::string baseUrl, game_id, lang, urlType;
  WebFields otherParameters;

  BaseApiUrl(const ServerApiConfig& config, std::string_view path, WebFields parameters = {})
      : baseUrl(config.baseUrl),
        game_id(config.gameId),
        lang(config.lang),
        urlType(path),
        otherParameters(std::move(parameters)) {}
  // With what the server wants to know of every game, and the parameters.
  std::string URL_GET() const;
  std::string URL_POST() const { return baseUrl + urlType; }
};

struct RequestHeader {
  std::string Key, Value;
};

struct ErrorData {
  std::string field, message;
  FIELDS(field, message)
};

struct ServerError {
  std::vector<ErrorData> errors;
  FIELDS(errors)
};

// An answer as it came. Any mention of errors makes it one.
struct Response {
  // 0: none arrived.
  int64_t StatusCode = 0;
  std::string Error, Data;
  std::optional<ServerError> ErrorFromServer;
  bool IsSuccess() const { return Error.empty() && !ErrorFromServer; }
};

class ServerManager {
 public:
  using Callback = std::function<void(const Response&)>;
  enum class PostContentType { NONE, JSON, IMAGE };

  static const ServerApiConfig& GetConfig();
  static void GetRequest(std::string url, Callback callback);
  static void PostRequest(std::string url, WebFields body, Callback callback,
                          const std::vector<RequestHeader>& headers = {},
                          PostContentType contentType = PostContentType::NONE);
  // Empty: a form.
  static std::string GetContentType(PostContentType contentType);
};

}  // namespace Zelq::ServerAPI
