#pragma once

#include "platform/Http.h"

// The true network, behind Http: a thread of its own carries all connections.
namespace Network {

void Carry(const WebCall& call, const Request<WebReply>& request);

}  // namespace Network
