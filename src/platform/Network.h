#pragma once

#include "platform/Http.h"

// The true network, behind Http: a thread of its own carries all connections.
namespace Network {

// Far above what any service has to say, and any archive.
constexpr size_t largestBody = 32 << 20;

void Carry(const WebCall& call, const Request<WebReply>& request);

}  // namespace Network
