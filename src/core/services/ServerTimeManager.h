#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "base/Date.h"
#include "base/Event.h"
#include "base/Request.h"
#include "engine/Component.h"
#include "platform/Http.h"

// The clock of everything that begins or ends at a certain time. It asks the world for the hour, so that
// moving the device's clock brings a player nothing.
class ServerTimeManager final : public Component {
 public:
  static Ref<ServerTimeManager> Insance;

  // Milliseconds since the first of January 1970, universal time. The device's own until the world has
  // answered.
  static int64_t NOW();
  // The world has told the hour, which may be another than the device's until now.
  static inline Event<> OnWorldTime;
  static bool KnowsWorldTime() { return Insance && Insance->isWorldTime_; }

  // Fails when the world is silent for too long: then the device's clock has to do.
  static Request<WebReply> AskTheWorld(const std::string& address, std::string_view query = {});
  // Nothing when the reply holds no date, or one that can't be.
  static std::optional<Date> DateIn(const Request<WebReply>& reply);

  bool m_useWorldClockApi = true;
  int m_maxRetries = 3;  // in the whole run
  FIELDS(m_useWorldClockApi, m_maxRetries)

  bool isInitialized() const { return isInitialized_; }

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnFrame() override;
  void OnPause(bool paused) override;
  void OnFocus(bool focused) override { FollowChange(focused); }

 private:
  void FollowChange(bool refetch);
  void Fetch();
  void OnReply(const Request<WebReply>& reply);
  void Set(int64_t milliseconds);

  Request<WebReply> question_;
  int64_t m_now_ = 0, pausedAt_ = 0;
  double part_ = 0;  // of a millisecond, that is still to come
  int connectrionRetries_ = 0;
  bool isInitialized_ = false, isWorldTime_ = false;
  bool isActualTimeSet_ = false;
};
