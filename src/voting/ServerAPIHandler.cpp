#include "voting/ServerAPIHandler.h"

#include "base/Text.h"

namespace APIHandler {

std::string Printed(const std::vector<std::string>& errors) {
  return errors.empty() ? "Errors" : "Errors = " + Join(errors, " :: ");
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
