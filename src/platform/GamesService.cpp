#include "platform/GamesService.h"

#include "base/AppSettings.h"
#include "base/Format.h"
#include "platform/Device.h"
#include "platform/Files.h"
#include "platform/StandIn.h"
#include "platform/SystemSheet.h"

namespace GamesService {
namespace {

constexpr std::string_view memory = "games";

Player CurrentPlayer() {
  return {"g" + Device::Id(), AppSettings::Get("games.name", "Robin"), AppSettings::Get("games.picture")};
}

void RememberSignedIn() {
  Json known = StandIn::Remembered(memory);
  known.Set("signedIn", true);
  StandIn::Remember(memory, known);
}

std::string ContentFile(const SavedGame& game) { return "saved-games/" + game.name; }
std::string AboutFile(std::string_view name) { return "saved-games/" + std::string(name) + ".about"; }

// Without a network only achievements are kept for later.
template <class Answer>
Request<Answer> AskOnline(std::string_view setting, std::function<void(const Request<Answer>&)> carryOut) {
  return StandIn::Ask<Answer>(setting, [carryOut = std::move(carryOut)](const Request<Answer>& request) {
    if (!Device::IsOnline()) return request.Fail("no network");
    carryOut(request);
  });
}

}  // namespace

Request<Player> SignInSilently() {
  return AskOnline<Player>("games.signin", [](const Request<Player>& request) {
    if (!StandIn::Remembered(memory)["signedIn"].Flag()) return request.Refuse("the player never signed in");
    request.Finish(CurrentPlayer());
  });
}

Request<Player> SignIn() {
  return AskOnline<Player>("games.signin", [](const Request<Player>& request) {
    const SheetAnswer answer = SystemSheets::Show({.kind = SystemSheet::Kind::SignIn,
                                                   .title = "Play with your games profile",
                                                   .text = "Sign in as " + CurrentPlayer().name,
                                                   .buttons = {{"signin", "Sign in"}, {"cancel", "Not now"}},
                                                   .backButton = "cancel"});
    answer.ThenForever([request](const SheetAnswer& pressed) {
      if (pressed.answer() != "signin") return request.Refuse("cancelled");
      RememberSignedIn();
      request.Finish(CurrentPlayer());
    });
  });
}

Request<SavedGame> Open(std::string_view name) {
  return AskOnline<SavedGame>("games.open", [name = std::string(name)](const Request<SavedGame>& request) {
    const Json about = Json::Parse(Files::Outside().Read(AboutFile(name)).value_or(""));
    request.Finish({name, about["description"].Text(), about["playedSeconds"].Number()});
  });
}

Request<std::string> Read(const SavedGame& game) {
  return AskOnline<std::string>("games.read", [game](const Request<std::string>& request) {
    request.Finish(Files::Outside().Read(ContentFile(game)).value_or(""));
  });
}

Request<SavedGame> Commit(const SavedGame& game, std::string content) {
  return AskOnline<SavedGame>(
      "games.commit", [game, content = std::move(content)](const Request<SavedGame>& request) {
        const Json about =
            Json::Members{{"description", game.description}, {"playedSeconds", game.playedSeconds}};
        Files::Outside().WriteLater(AboutFile(game.name), about.Write(true));
        Files::Outside().WriteLater(ContentFile(game), content, [request, game](bool written) {
          if (written)
            request.Finish(game);
          else
            request.Fail("the saved game could not be stored");
        });
      });
}

Request<Nothing> Delete(const SavedGame& game) {
  return AskOnline<Nothing>("games.delete", [game](const Request<Nothing>& request) {
    Files::Outside().Delete(ContentFile(game));
    Files::Outside().Delete(AboutFile(game.name));
    request.Finish({});
  });
}

Request<Nothing> Unlock(std::string_view achievement) { return ReportProgress(achievement, 100); }

Request<Nothing> ReportProgress(std::string_view achievement, double progress) {
  return StandIn::Ask<Nothing>("games.achievement", [achievement = std::string(achievement),
                                                     progress](const Request<Nothing>& request) {
    Json known = StandIn::Remembered(memory);
    Json achievements = known["achievements"];
    if (achievements[achievement].Number() < progress) {
      achievements.Set(achievement, progress);
      known.Set("achievements", std::move(achievements));
      StandIn::Remember(memory, known);
    }
    request.Finish({});
  });
}

void ShowAchievements() {
  const Json known = StandIn::Remembered(memory);
  std::string list;
  for (const auto& [achievement, progress] : known["achievements"].members())
    list += Format("{0}: {1:0}%\n", achievement, progress.Number());
  SystemSheets::Show({.kind = SystemSheet::Kind::Achievements,
                      .title = "Achievements",
                      .text = list.empty() ? "No achievements yet" : list,
                      .buttons = {{"close", "Close"}},
                      .backButton = "close"});
}

}  // namespace GamesService
