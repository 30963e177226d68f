#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "base/Request.h"

struct WebField {
  std::string name, value;
};
using WebFields = std::vector<WebField>;

struct WebCall {
  std::string address;
  // Sent in this order as a URL-encoded form. None: the page is only asked for.
  std::optional<WebFields> form = {};
  // Take the place of the usual ones of the same name.
  WebFields headers = {};
  // After so many seconds without a byte the call fails; a slow reply goes on. 0: any silence is borne.
  int longestSilence = 0;
};

struct WebReply {
  // 0: no reply arrived.
  int status = 0;
  std::string body;
  // The call was broken off after its longest silence.
  bool fellSilent = false;
};

// The way to web services. A request is done when the whole body of a successful reply is there; one that
// failed, also for a status of 400 or more, still has the status and what arrived of the body. Abandoning it
// closes the connection. The built-in server answers its own addresses, unless those have a real server
// ("web.content.address"); all others go out to the network.
namespace Http {

Request<WebReply> Send(const WebCall& call);
Request<WebReply> Get(std::string address);
Request<WebReply> Post(std::string address, WebFields form, WebFields headers = {});

// Closes the connection when the routine that waits for it is stopped.
struct Download {
  Request<WebReply> reply;
  ~Download() { reply.Abandon(); }
};

// As it stands in queries and forms.
std::string Encode(std::string_view text);
std::string Decode(std::string_view text);
std::string EncodeFields(const WebFields& fields);

// Ends a request with what has arrived: done, or failed when the status says so.
void Conclude(const Request<WebReply>& request, WebReply reply);

}  // namespace Http
