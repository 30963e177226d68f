#pragma once

#include <functional>
#include <string>
#include <vector>

#include "base/Request.h"

// What the device or an outside service lays over the game: a video, a purchase, a question. This layer says
// what is on it; whoever draws registers as the presenter.
struct SystemSheet {
  enum class Kind {
    Video,
    Interstitial,
    Banner,
    Purchase,
    Consent,
    SignIn,
    Permission,
    AppSettings,
    Share,
    Link,
    Achievements,
    Notification,
    Toast
  };
  enum class When { Always, DuringCountdown, AfterCountdown };
  struct Button {
    std::string name, text;
    When when = When::Always;
  };

  Kind kind = Kind::Toast;
  std::string title, text;
  // The first one is what a willing player presses.
  std::vector<Button> buttons;
  // The one that the device's back key presses, while it is there; without one the key does nothing.
  std::string backButton;
  // In seconds. A sheet without buttons ends with it, one without either stays until it is taken back.
  float countdown = 0;
  // A PNG file's content, or nothing.
  std::string picture;

  // Banners, notifications and toasts leave the game playable.
  bool CoversGame() const {
    return kind != Kind::Banner && kind != Kind::Notification && kind != Kind::Toast;
  }
};

// The name of the pressed button. The sheet is to be taken down as soon as this has ended, whoever ended it.
using SheetAnswer = Request<std::string>;
using SheetPresenter = std::function<void(const SystemSheet&, const SheetAnswer&)>;

namespace SystemSheets {

// The setting "sheet.video" (or whatever the kind is) presses the button of that name at once, undrawn.
// Without it and without a presenter the first button is pressed.
SheetAnswer Show(const SystemSheet& sheet);

void SetPresenter(SheetPresenter presenter);

// "video", "appsettings"…
std::string NameOf(SystemSheet::Kind kind);

}  // namespace SystemSheets
