#pragma once

#include <cstdlib>
#include <filesystem>

#include <gtest/gtest.h>

#include "base/AppSettings.h"
#include "base/Clock.h"
#include "base/Jobs.h"
#include "platform/Files.h"
#include "platform/Outbox.h"
#include "platform/Platform.h"

// A phone of its own for each test, on the stepped clock.
class PlatformTest : public testing::Test {
 protected:
  PlatformTest() {
    Clock::UseSteppedClock();
    Outbox::Clear();
    StartApp();
  }
  ~PlatformTest() override {
    for (const std::string& key : settings_) AppSettings::Set(key, "");
    Pass(30);
    std::filesystem::remove_all(root_);
  }

  // Also again, as after a restart.
  void StartApp() {
    Jobs::FinishOrdered();  // what the app before it still had to write
    Platform::Start({.data = root_ + "/data",
                     .outside = root_ + "/outside",
                     .packed = root_ + "/packed",
                     .content = root_ + "/content"});
  }
  void Set(const std::string& key, const std::string& value) {
    settings_.push_back(key);
    AppSettings::Set(key, value);
  }
  static void NextFrame() {
    Clock::BeginFrame();
    Jobs::Deliver();
  }
  static void Pass(double seconds) {
    for (const double end = Clock::RealTime() + seconds; Clock::RealTime() < end;) NextFrame();
  }
  // Frames until the request has ended, at most three seconds.
  template <class Request>
  static const Request& Finish(const Request& request) {
    for (int frame = 0; frame < 180 && !request.ended(); ++frame) NextFrame();
    return request;
  }
  Folder Content() const { return Folder(root_ + "/content"); }

 private:
  static std::string MakeRoot() {
    std::string path = std::filesystem::temp_directory_path() / "platform-XXXXXX";
    return mkdtemp(path.data());
  }

  const std::string root_ = MakeRoot();
  std::vector<std::string> settings_;
};
