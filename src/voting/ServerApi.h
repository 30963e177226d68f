#pragma once

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "base/Fields.h"
#include "platform/Http.h"

// The way to the game's own server. Each request calls back exactly once; nothing is tried again, and the
// player sees nothing of it.
namespace Zelq::ServerAPI {

struct ServerApiConfig {
  std::string baseUrl, gameId, lang;
  FIELDS(baseUrl, gameId, lang)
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

  static const ServerApiConfig& GetConfig();
  static void GetRequest(std::string url, Callback callback);
  static void PostRequest(std::string url, WebFields body, Callback callback, WebFields headers = {});

  // Below the server's own address.
  static std::string UrlOf(std::string_view path, const WebFields& parameters = {});
  // The same with what the server wants to know of every game.
  static std::string GameUrlOf(std::string_view path, const WebFields& parameters = {});
};

}  // namespace Zelq::ServerAPI
