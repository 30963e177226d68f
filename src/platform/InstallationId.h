#pragma once

#include <string>

#include "base/Request.h"

// The name under which the outside services know this installation. It lasts until the app is removed.
// Settings: "installation.id", "installation.token".
namespace InstallationId {

Request<std::string> Id();
Request<std::string> Token();

}  // namespace InstallationId
