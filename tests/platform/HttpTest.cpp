#include <thread>

#include <arpa/inet.h>
#include <sys/socket.h>
#include <unistd.h>

#include "PlatformTest.h"
#include "base/Json.h"
#include "base/Text.h"
#include "base/TimeLimit.h"
#include "platform/BuiltInServer.h"
#include "platform/Http.h"

using HttpTest = PlatformTest;

namespace {

constexpr const char* content = "https://content.styling.example/";

Request<WebReply> GetArchive() { return Http::Get(std::string(content) + "level 1.pack"); }

// A web server on this computer that answers one call after the other with the same text.
class LocalServer {
 public:
  explicit LocalServer(std::string answer) : answer_(std::move(answer)) {
    socket_ = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{
        .sin_family = AF_INET, .sin_port = 0, .sin_addr = {htonl(INADDR_LOOPBACK)}, .sin_zero = {}};
    bind(socket_, reinterpret_cast<sockaddr*>(&address), sizeof address);
    socklen_t size = sizeof address;
    getsockname(socket_, reinterpret_cast<sockaddr*>(&address), &size);
    port_ = ntohs(address.sin_port);
    listen(socket_, 4);
    thread_ = std::thread([this] { Serve(); });
  }
  ~LocalServer() {
    shutdown(socket_, SHUT_RDWR);
    thread_.join();
    close(socket_);
  }
  std::string Address() const { return "http://127.0.0.1:" + std::to_string(port_) + "/path"; }
  const std::string& heard() const { return heard_; }

 private:
  void Serve() {
    for (int caller; (caller = accept(socket_, nullptr, nullptr)) >= 0; close(caller)) {
      char buffer[4096];
      heard_.clear();
      while (heard_.find("\r\n\r\n") == heard_.npos ||
             (heard_.starts_with("POST") && !heard_.ends_with("end"))) {
        const ssize_t count = read(caller, buffer, sizeof buffer);
        if (count <= 0) break;
        heard_.append(buffer, static_cast<size_t>(count));
      }
      if (write(caller, answer_.data(), answer_.size()) < 0) break;
    }
  }

  std::string answer_, heard_;
  int socket_ = -1, port_ = 0;
  std::thread thread_;
};

}  // namespace

TEST_F(HttpTest, TheBuiltInServerAnswersFromAFolder) {
  Content().Write("level 1.pack", "art");
  const auto found = Finish(GetArchive());
  EXPECT_TRUE(found.done());
  EXPECT_EQ(found.answer().body, "art");
  const auto missing = Finish(Http::Get(std::string(content) + "../data/preferences.json"));
  EXPECT_EQ(missing.ending(), Ending::Failed);
  EXPECT_EQ(missing.answer().status, 404);
}

TEST_F(HttpTest, QuestionsKeepTheirFields) {
  std::string heard;
  BuiltInServer::Serve("echo", "https://echo.styling.example/", [&](const WebQuestion& question) -> WebReply {
    heard = question.path + "|" + question["a"] + "|" + question["b c"];
    return {200, ""};
  });
  Finish(Http::Get("https://echo.styling.example/some/path?" +
                   Http::EncodeFields({{"a", "1&b=2"}, {"b c", "ü+"}})));
  EXPECT_EQ(heard, "some/path|1&b=2|ü+");
  Finish(Http::Post("https://echo.styling.example/form?a=x", {{"b c", "%41"}}));
  EXPECT_EQ(heard, "form|x|%41");
}

TEST_F(HttpTest, ASlowTransferShowsItsProgressAndCanBeLeft) {
  Content().Write("level 1.pack", std::string(100'000, 'x'));
  Set("web.content.speed", "50");
  const auto request = GetArchive();
  Pass(1);
  EXPECT_NEAR(request.progress(), 0.5, 0.05);
  bool told = false;
  request.ThenForever([&](const auto&) { told = true; });
  request.Abandon();
  Pass(2);
  EXPECT_EQ(request.ending(), Ending::Gone);
  EXPECT_FALSE(told);

  const auto interrupted = GetArchive();
  Pass(1);
  Set("device.network", "none");
  EXPECT_EQ(Finish(interrupted).ending(), Ending::Failed);
  EXPECT_EQ(Finish(GetArchive()).answer().status, 0);
}

TEST_F(HttpTest, ServersMisbehaveAsTold) {
  Content().Write("level 1.pack", std::string(1000, 'x'));
  const struct {
    const char* setting;
    int status;
    size_t body;
  } cases[] = {{"fail", 0, 0}, {"fail:503", 503, 12}, {"fail:cut", 200, 500}};
  for (const auto& each : cases) {
    Set("web.content", each.setting);
    const auto request = Finish(GetArchive());
    EXPECT_EQ(request.ending(), Ending::Failed) << each.setting;
    EXPECT_FALSE(request.error().empty());
    EXPECT_EQ(request.answer().status, each.status) << each.setting;
    EXPECT_EQ(request.answer().body.size(), each.body) << each.setting;
  }

  Set("web.content", "never");
  const auto silent = GetArchive();
  const auto limited = Within(10, GetArchive());
  const auto impatient = Http::Send({.address = content, .longestSilence = 10});
  Pass(9);
  EXPECT_FALSE(limited.ended() || impatient.ended());
  Pass(2);
  EXPECT_EQ(limited.ending(), Ending::Failed);
  EXPECT_TRUE(impatient.ending() == Ending::Failed && impatient.answer().fellSilent);
  EXPECT_FALSE(silent.ended());
}

TEST_F(HttpTest, TheNetworkCarriesTheRest) {
  LocalServer server("HTTP/1.1 400 Bad Request\r\nContent-Length: 4\r\nConnection: close\r\n\r\noops");
  const auto request = Finish(Http::Post(server.Address(), {{"z", "a b"}, {"a", "end"}}, {{"X-Game", "1"}}));
  EXPECT_EQ(request.ending(), Ending::Failed);
  EXPECT_EQ(request.answer().status, 400);
  EXPECT_EQ(request.answer().body, "oops");
  EXPECT_TRUE(server.heard().starts_with("POST /path "));
  EXPECT_NE(server.heard().find("X-Game: 1"), std::string::npos);
  EXPECT_TRUE(server.heard().ends_with("z=a%20b&a=end"));

  const auto file = Finish(Http::Get("file:///etc/hostname"));
  EXPECT_EQ(file.ending(), Ending::Failed);
  EXPECT_TRUE(file.answer().body.empty());
}

TEST_F(HttpTest, AServiceCanHaveAServerOfOnesOwn) {
  LocalServer server("HTTP/1.1 200 OK\r\nContent-Length: 4\r\nConnection: close\r\n\r\nmine");
  AppSettings::Set("web.content.address", server.Address());
  EXPECT_EQ(Finish(Http::Get(std::string(content) + "sets/1.json?a=b")).answer().body, "mine");
  EXPECT_TRUE(server.heard().starts_with("GET /path/sets/1.json?a=b "));
}

TEST_F(HttpTest, TheGameServerKeepsLooks) {
  const std::string address = "https://game.styling.example/";
  const auto ask = [&](const std::string& path) {
    return Json::Parse(Finish(Http::Get(address + path)).answer().body);
  };
  const std::string user = ToText(ask("register?social_id=me")["user_id"].Whole());
  EXPECT_EQ(ask("events")["events"].items().size(), 5u);
  EXPECT_TRUE(
      Finish(Http::Post(address + "event/submit",
                        {{"items_applied", "dress_1"}, {"event_id", "3"}, {"user_id", user}, {"score", "8"}}))
          .done());
  StartApp();
  EXPECT_EQ(ask("events/winnings?user_id=" + user).At("events")[0].At("submission/votes_average").Whole(), 8);
  EXPECT_EQ(ask("event/claim?event_id=3&user_id=" + user)["success"].Text(), "true");
  EXPECT_TRUE(ask("event/claim?event_id=3&user_id=" + user)["errors"]);
}
