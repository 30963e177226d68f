#include "core/services/ServerTimeManager.h"

#include <algorithm>
#include <cmath>
#include <ctime>
#include <optional>

#include "base/AppSettings.h"
#include "base/Clock.h"
#include "base/Json.h"
#include "base/Text.h"
#include "base/TimeLimit.h"
#include "core/helpers/OnlyOne.h"
#include "engine/ComponentKind.h"

namespace {
const ComponentType<ServerTimeManager> type;
const AppSettings::Known setting({"clock.address"});
constexpr const char *worldClockUrl = "https://clock.styling.example/feeds/utcnow",
                     *asMilliseconds = "?e=1";  // in place of a date
constexpr float pauseBetweenTries = 1;
// What the world tells is believed from 2020 until 2100.
constexpr int64_t earliest = 1'577'836'800'000, latest = 4'102'444'800'000;

std::string Told(const Request<WebReply>& reply) {
  return reply.done() ? Json::Parse(reply.answer().body)["currentDateTime"].Text() : "";
}
bool IsCredible(int64_t milliseconds) { return milliseconds >= earliest && milliseconds < latest; }

// Goes on while the phone sleeps, and no setting of the phone moves it. For scripts only the date passes
// then.
int64_t SinceBoot() {
  if (Clock::Stepped()) return Clock::DeviceMilliseconds();
  timespec time{};
  clock_gettime(CLOCK_BOOTTIME, &time);
  return int64_t{time.tv_sec} * 1000 + time.tv_nsec / 1'000'000;
}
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

// The time away counts at once, but not what the player has moved the device's date by meanwhile.
void ServerTimeManager::OnPause(bool paused) {
  if (paused)
    pausedAt_ = SinceBoot();
  else
    m_now_ += std::max<int64_t>(0, SinceBoot() - pausedAt_);
  FollowChange(paused);
}

// Time may have passed unseen: the hour is asked for anew, once for each time away.
void ServerTimeManager::FollowChange(bool refetch) {
  if (refetch && !isActualTimeSet_) Fetch();
  isActualTimeSet_ = refetch;
}

Request<WebReply> ServerTimeManager::AskTheWorld(const std::string& address, std::string_view query) {
  constexpr float patience = 5;
  return Within(patience, Http::Get(AppSettings::Get("clock.address", address) + std::string(query)));
}

std::optional<Date> ServerTimeManager::DateIn(const Request<WebReply>& reply) {
  const std::optional<Date> date = Date::Parse(Told(reply));
  return date && IsCredible(date->EpochMilliseconds()) ? date : std::nullopt;
}

void ServerTimeManager::Fetch() {
  if (!m_useWorldClockApi) return Set(Clock::DeviceMilliseconds());
  question_.Abandon();
  question_ = AskTheWorld(worldClockUrl, asMilliseconds);
  question_.Then(*this, [this](const Request<WebReply>& reply) { OnReply(reply); });
}

void ServerTimeManager::OnReply(const Request<WebReply>& reply) {
  if (!reply.done() && connectrionRetries_ < m_maxRetries) {
    ++connectrionRetries_;
    return After(pauseBetweenTries, &ServerTimeManager::Fetch);
  }
  const int64_t told = ParseWhole(Told(reply)).value_or(0);
  isWorldTime_ = IsCredible(told);
  if (!isWorldTime_) return Set(Clock::DeviceMilliseconds());
  Set(told);
  OnWorldTime.Raise();
}

void ServerTimeManager::Set(int64_t milliseconds) {
  m_now_ = milliseconds;
  part_ = 0;
  isInitialized_ = true;
}
