#include "../state/SmallGame.h"
#include "platform/BuiltInServer.h"
#include "state/RestoreLostProgressHandler.h"
#include "voting/ServerAPIHandler.h"

namespace {

using Player = ZelqPlayerState;

struct Record {
  std::string name;
  FIELDS(name)
};
using Answer = APIHandler::ServerResponse<Record>;

// A game server that says what the test wants, and remembers what it was asked.
class GameServer : public SmallGame {
 protected:
  GameServer() {
    assets.Write("Configs/ServerApiConfig.json",
                 R"({"baseUrl": "https://server.test/", "gameId": "g", "lang": "en"})");
    BuiltInServer::Serve("test", "https://server.test/", [this](const WebQuestion& question) {
      asked.push_back(question.path + " " + question["device_user_id"]);
      const auto reply = replies.find(question.path);
      return reply == replies.end() ? WebReply{200, "{}"} : reply->second;
    });
  }

  Answer Ask(WebReply reply) {
    replies["users/get_lost_currency"] = std::move(reply);
    std::vector<Answer> answers;
    APIHandler::ServerAPIHandler::RequestRestoreDataFromServer<Record>(
        "me & you", [&](const Answer& answer) { answers.push_back(answer); });
    Pass(1);
    EXPECT_EQ(answers.size(), 1u);
    return answers.at(0);
  }

  std::map<std::string, WebReply> replies;
  std::vector<std::string> asked;
};

TEST_F(GameServer, AnswersAreRead) {
  const Answer answer = Ask({200, R"({"name": "Rosa", "more": 1})"});
  ASSERT_TRUE(answer.IsSuccess());
  EXPECT_EQ(answer.Data->name, "Rosa");
  EXPECT_EQ(asked, std::vector<std::string>{"users/get_lost_currency me & you"});
}

TEST_F(GameServer, WhateverGoesWrongIsAFailureWithWords) {
  const struct {
    WebReply reply;
    std::string first;
  } cases[] = {
      {{200, ""}, "Data is empty"},
      {{400, R"({"errors": [{"field": "id", "message": "who?"}]})"}, "who?"},
      {{200, R"({"name": "no errors here"})"}, R"({"name": "no errors here"})"},
      {{200, "<html>"}, "The answer can't be read"},
  };
  for (const auto& each : cases) {
    const Answer answer = Ask(each.reply);
    EXPECT_FALSE(answer.IsSuccess() || answer.Data);
    EXPECT_EQ(answer.Errors.at(0), each.first);
  }
  Set("device.network", "none");
  EXPECT_EQ(Ask({}).StatusCode, 0);
}

class LostCurrency : public GameServer {
 protected:
  LostCurrency() {
    ZelqGameConstants::FirebaseUserID = "me";
    Player::CoinBalance = 100;
    replies["users/get_lost_currency"] = {
        200,
        R"({"currencies": [{"lost_coins": 50, "bonus_coins": 5, "lost_tickets": 2}, {"lost_coins": 9}]})"};
    replies["users/claim_lost_currency"] = {200, R"({"success": true})"};
  }
  ~LostCurrency() override { ZelqGameConstants::FirebaseUserID.clear(); }

  int CoinsAfterwards() {
    RestoreLostProgressHandler handler;
    handler.Init();
    Pass(1);
    return Player::CoinBalance;
  }
};

TEST_F(LostCurrency, ComesBackWithABonus) {
  const int tickets = Player::TicketBalance;
  EXPECT_EQ(CoinsAfterwards(), 155);
  EXPECT_EQ(*Player::TicketBalance, tickets + 2);
}

TEST_F(LostCurrency, IsNotCreditedWhenTheServerRefuses) {
  replies["users/claim_lost_currency"] = {200, R"({"success": false})"};
  EXPECT_EQ(CoinsAfterwards(), 100);
}

TEST_F(LostCurrency, WaitsForRoomOnTheDevice) {
  Set("disk.free", "5");
  EXPECT_EQ(CoinsAfterwards(), 100);
  EXPECT_EQ(asked.size(), 1u);
}

TEST_F(LostCurrency, IsNotAskedForWithoutAName) {
  for (const char* unknown : {"FakeId", "N"}) {
    ZelqGameConstants::FirebaseUserID = unknown;
    CoinsAfterwards();
  }
  EXPECT_TRUE(asked.empty());
}

}  // namespace
