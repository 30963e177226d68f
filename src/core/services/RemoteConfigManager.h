#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "base/Request.h"
#include "base/SharedEvent.h"
#include "core/start/BaseManager.h"

// Brings the outside analytics services up and, once in each run, the values that the makers set from afar.
// Whoever needs them takes them by `WhenLoaded`; what shows them listens to `OnRemoteConfigLoadedAction`.
class RemoteConfigManager final : public BaseManager {
 public:
  static Ref<RemoteConfigManager> instance;
  static bool IsFirebaseInitialized;
  static bool HasFetchCompleted;
  static SharedEvent<> OnFirebaseInitedAction;
  // Raised once in a run, and then forgets its listeners.
  static SharedEvent<> OnRemoteConfigLoadedAction;
  // Now, or as soon as the values have arrived.
  static void WhenLoaded(const std::function<void()>& take) {
    HasFetchCompleted ? take() : OnRemoteConfigLoadedAction.AddForever(take);
  }
  static void WhenLoaded(const Object& owner, const std::function<void()>& take) {
    HasFetchCompleted ? take() : OnRemoteConfigLoadedAction.Add(owner, take);
  }
  template <class Owner>
  static void WhenLoaded(Owner& owner, void (Owner::*take)()) {
    WhenLoaded(owner, [&owner, take] { (owner.*take)(); });
  }
  static SharedEvent<const std::string&> OnUserIdFetchedAction;

  // The default until the services are ready, and for a value that is absent or no whole number.
  static int FetchInt(std::string_view paramName, int defaultValue);
  static std::string FetchString(std::string_view paramName, std::string_view defaultValue);

  // For a player who has found a network at last.
  void fetchAgain();
  void SetUserId(const std::string& userID);

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDisable() override;

 private:
  void CheckIfFirebaseComplete();
  void Initialize();
  void Fetch();
  void OnFetchComplete(const Request<Nothing>& fetch);
  void TryFireCompletionAction();
};
