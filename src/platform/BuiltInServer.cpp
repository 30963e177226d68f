#include "platform/BuiltInServer.h"

#include <algorithm>

#include "base/AppSettings.h"
#include "base/Clock.h"
#include "base/Jobs.h"
#include "base/Text.h"
#include "platform/Device.h"
#include "platform/StandIn.h"

namespace BuiltInServer {
namespace {

struct Service {
  std::string name, address;
  Handler handler;
  Folder folder;
};
std::vector<Service> services;

const Service* Find(std::string_view address) {
  const Service* best = nullptr;
  for (const Service& each : services) {
    if (address.starts_with(each.address) && (!best || each.address.size() > best->address.size()))
      best = &each;
  }
  return best;
}

void Replace(Service service) {
  std::erase_if(services, [&](const Service& each) { return each.address == service.address; });
  services.push_back(std::move(service));
}

WebFields ReadFields(std::string_view query) {
  WebFields fields;
  for (const std::string& pair : Split(query, "&")) {
    const size_t equals = std::min(pair.find('='), pair.size());
    if (pair.empty()) continue;
    fields.push_back({Http::Decode(std::string_view(pair).substr(0, equals)),
                      Http::Decode(std::string_view(pair).substr(std::min(equals + 1, pair.size())))});
  }
  return fields;
}

WebQuestion Understand(const WebCall& call, const Service& service) {
  const std::string_view rest = std::string_view(call.address).substr(service.address.size());
  const size_t mark = std::min(rest.find('?'), rest.size());
  WebQuestion question{Http::Decode(rest.substr(0, mark)),
                       ReadFields(rest.substr(std::min(mark + 1, rest.size()))), call.form.has_value()};
  if (call.form) question.fields.insert(question.fields.end(), call.form->begin(), call.form->end());
  return question;
}

// A reply on its way to the app.
struct Sending {
  WebReply reply;
  Request<WebReply> request;
  // In bytes a second; 0 takes no time.
  double speed = 0;
  bool breaksOff = false;
  double begin = Clock::RealTime();
};

void Send(const std::shared_ptr<Sending>& sending) {
  if (sending->request.ended()) return;
  if (!Device::IsOnline())
    return sending->request.Fail("the connection was lost", {sending->reply.status, {}});
  const auto size = static_cast<double>(sending->reply.body.size());
  const double arrived = sending->speed > 0 ? (Clock::RealTime() - sending->begin) * sending->speed : size;
  if (sending->breaksOff && arrived >= size / 2) {
    sending->reply.body.resize(sending->reply.body.size() / 2);
    return sending->request.Fail("the connection was lost", std::move(sending->reply));
  }
  if (arrived >= size) return Http::Conclude(sending->request, std::move(sending->reply));
  sending->request.SetProgress(static_cast<float>(arrived / size));
  StandIn::After(0, [sending] { Send(sending); });
}

void SendFile(const Folder& folder, const std::string& name, const std::shared_ptr<Sending>& sending) {
  Jobs::Run(
      [folder, name, sending] {
        std::optional<std::string> file = folder.Read(name);
        sending->reply = file ? WebReply{200, std::move(*file)} : WebReply{404, "not found"};
      },
      [sending] {
        sending->begin = Clock::RealTime();
        Send(sending);
      });
}

}  // namespace

void Serve(std::string name, std::string address, Handler handler) {
  Replace({std::move(name), std::move(address), std::move(handler), {}});
}

void ServeFolder(std::string name, std::string address, Folder folder) {
  Replace({std::move(name), std::move(address), {}, std::move(folder)});
}

std::string OnOwnServer(std::string_view address) {
  const Service* service = Find(address);
  std::string own = service ? AppSettings::Get("web." + service->name + ".address") : "";
  if (own.empty()) return own;
  if (!own.ends_with('/')) own += '/';
  return own.append(address.substr(service->address.size()));
}

bool Serves(std::string_view address) { return Find(address) != nullptr; }

void Answer(const WebCall& call, const Request<WebReply>& request) {
  const Service service = *Find(call.address);
  const std::string setting = "web." + service.name;
  // Once this server has begun to answer, it never pauses.
  const auto hasBegun = std::make_shared<bool>(false);
  if (call.longestSilence > 0) {
    StandIn::After(static_cast<float>(call.longestSilence), [request, hasBegun] {
      if (!*hasBegun) request.Fail("the server fell silent", {.fellSilent = true});
    });
  }

  StandIn::Respond(setting, [=](const StandIn::Manner& manner) {
    if (request.ended()) return;
    *hasBegun = true;
    const auto sending = std::make_shared<Sending>();
    sending->request = request;
    sending->speed = AppSettings::Number(setting + ".speed", 0) * 1000;
    sending->breaksOff = manner.words == "cut";
    const bool failed = manner.ending != Ending::Done && !sending->breaksOff;
    if (const std::optional<int64_t> status = ParseWhole(manner.words); failed && status) {
      sending->reply = {static_cast<int>(*status), "told to fail"};
      return Send(sending);
    }
    if (failed) return request.Fail("Cannot connect to destination host");

    const WebQuestion question = Understand(call, service);
    if (!service.handler) return SendFile(service.folder, question.path, sending);
    sending->reply = service.handler(question);
    Send(sending);
  });
}

}  // namespace BuiltInServer

std::string WebQuestion::operator[](std::string_view name) const {
  const auto found = std::ranges::find(fields, name, &WebField::name);
  return found == fields.end() ? std::string() : found->value;
}
