#include "platform/Http.h"

#include "base/Text.h"
#include "platform/BuiltInServer.h"
#include "platform/Device.h"
#include "platform/Network.h"
#include "platform/StandIn.h"

namespace Http {

Request<WebReply> Send(const WebCall& call) {
  const Request<WebReply> request;
  if (!Device::IsOnline()) {
    StandIn::After(0, [request] { request.Fail("Cannot connect to destination host"); });
  } else if (WebCall own = call; !(own.address = BuiltInServer::OnOwnServer(call.address)).empty()) {
    Network::Carry(own, request);
  } else if (BuiltInServer::Serves(call.address)) {
    BuiltInServer::Answer(call, request);
  } else {
    Network::Carry(call, request);
  }
  return request;
}

Request<WebReply> Get(std::string address) { return Send({.address = std::move(address)}); }

Request<WebReply> Post(std::string address, WebFields form, WebFields headers) {
  return Send({.address = std::move(address), .form = std::move(form), .headers = std::move(headers)});
}

std::string Encode(std::string_view text) {
  constexpr std::string_view plain = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_.~";
  constexpr char hex[] = "0123456789ABCDEF";
  std::string encoded;
  for (const char each : text) {
    const auto byte = static_cast<unsigned char>(each);
    if (plain.find(each) != plain.npos)
      encoded.push_back(each);
    else
      encoded.append({'%', hex[byte >> 4], hex[byte & 15]});
  }
  return encoded;
}

std::string Decode(std::string_view text) {
  constexpr std::string_view hex = "0123456789abcdef";
  std::string decoded;
  for (size_t i = 0; i < text.size(); ++i) {
    const size_t high = i + 2 < text.size() ? hex.find(static_cast<char>(text[i + 1] | 0x20)) : hex.npos;
    const size_t low = high != hex.npos ? hex.find(static_cast<char>(text[i + 2] | 0x20)) : hex.npos;
    if (text[i] == '%' && low != hex.npos) {
      decoded.push_back(static_cast<char>(high << 4 | low));
      i += 2;
    } else {
      decoded.push_back(text[i] == '+' ? ' ' : text[i]);
    }
  }
  return decoded;
}

std::string EncodeFields(const WebFields& fields) {
  std::vector<std::string> pairs;
  for (const WebField& field : fields) pairs.push_back(Encode(field.name) + "=" + Encode(field.value));
  return Join(pairs, "&");
}

void Conclude(const Request<WebReply>& request, WebReply reply) {
  if (reply.body.size() > Network::largestBody) return request.Fail("the answer is too large");
  if (reply.status < 400) return request.Finish(std::move(reply));
  const std::string why = "the server answered with status " + ToText(reply.status);
  request.Fail(why, std::move(reply));
}

}  // namespace Http
