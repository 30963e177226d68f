#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "platform/Files.h"
#include "platform/Http.h"

struct WebQuestion {
  // What stands in the address after the service's own part, without the query: "users/get_country".
  std::string path;
  // Those of the query, then those of the form.
  WebFields fields;
  bool posted = false;

  // The value of a field; an empty text when there is none.
  std::string operator[](std::string_view name) const;
};

// Answers web services inside the app, as their servers would. How a service named "content" behaves is set
// by "web.content": "never", "late:5", "fail" (no connection), "fail:503" (with that status), "fail:cut" (the
// connection breaks half-way). "web.content.speed" is in kilobytes a second.
namespace BuiltInServer {

using Handler = std::function<WebReply(const WebQuestion&)>;

// The address is where the service begins: "https://game.example/". Of several that fit, the longest answers.
void Serve(std::string name, std::string address, Handler handler);
void ServeFolder(std::string name, std::string address, Folder folder);

// Where a page lies on a server of one's own, whose address "web.content.address" tells; empty when that
// isn't set.
std::string OnOwnServer(std::string_view address);

bool Serves(std::string_view address);
void Answer(const WebCall& call, const Request<WebReply>& request);

}  // namespace BuiltInServer
