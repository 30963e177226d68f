#include "core/services/ServerTimeManager.h"

#include <cmath>

#include "base/AppSettings.h"
#include "base/Clock.h"
#include "base/Json.h"
#include "base/Text.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"

namespace {
const ComponentType<ServerTimeManager> type;
const AppSettings::Known setting({"clock.address"});
constexpr const char *worldClockUrl = "https://clock.styling.example/feeds/utcnow",
                     *asMilliseconds = "?e=1";  // in place of a date
constexpr float pauseBetweenTries = 1;
}  // namespace

Ref<ServerTimeManager> ServerTimeManager::Insance;

int64_t ServerTimeManager::NOW() {
  return Insance && Insance->isInitialized_ ? Insance->m_now_ : Clock::DeviceMilliseconds();
}

void ServerTimeManager::OnCreate() { StayAsTheOnlyOne(*this, Insance); }
void ServerTimeManager::OnStart() { Fetch(); }

void ServerTimeManager::OnFrame() {
  if (!isInitialized_) return;
  part_ += Clock::DeltaTime() * 1000.0;
  const double whole = std::floor(part_);
  m_now_ += static_cast<int64_t>(whole);
  part_ -= whole;
}

// Time may have passed unseen: the hour is asked for anew, once for each time away.
void ServerTimeManager::FollowChange(bool refetch) {
  if (refetch && !isActualTimeSet_) Fetch();
  isActualTimeSet_ = refetch;
}

void ServerTimeManager::Fetch() {
  if (!m_useWorldClockApi) return Set(Clock::DeviceMilliseconds());
  Http::Get(AppSettings::Get("clock.address", worldClockUrl) + asMilliseconds)
      .Then(*this, [this](const Request<WebReply>& reply) { OnReply(reply); });
}

void ServerTimeManager::OnReply(const Request<WebReply>& reply) {
  if (!reply.done() && connectrionRetries_ < m_maxRetries) {
    ++connectrionRetries_;
    return After(pauseBetweenTries, &ServerTimeManager::Fetch);
  }
  const std::string text = reply.done() ? Json::Parse(reply.answer().body)["currentDateTime"].Text() : "";
  Set(ParseWhole(text).value_or(Clock::DeviceMilliseconds()));
}

void ServerTimeManager::Set(int64_t milliseconds) {
  m_now_ = milliseconds;
  part_ = 0;
  isInitialized_ = true;
}
