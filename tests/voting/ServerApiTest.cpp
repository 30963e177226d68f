#include "../state/SmallGame.h"
#include "base/Format.h"
#include "base/Text.h"
#include "platform/BuiltInServer.h"
#include "state/RestoreLostProgressHandler.h"
#include "voting/ServerAPIHandler.h"
#include "voting/VotingEventHandler.h"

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
      lastQuestion = question;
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
  WebQuestion lastQuestion;
};

TEST_F(GameServer, AnswersAreRead) {
  const Answer answer = Ask({200, R"({"name": "Rosa", "more": 1})"});
  ASSERT_TRUE(answer.IsSuccess());
  EXPECT_EQ(answer.Data->name, "Rosa");
  EXPECT_EQ(asked, std::vector<std::string>{"users/get_lost_currency me & you"});
}

TEST_F(GameServer, EachRequestHasItsFieldsInTheirOrder) {
  using APIHandler::ServerAPIHandler;
  const auto sent = [this] {
    Pass(1);
    return lastQuestion.path + " " + Http::EncodeFields(lastQuestion.fields);
  };
  ServerAPIHandler::GetRequest<Record>("", "events", {});
  EXPECT_EQ(sent(), "events game_id=g&lang=en");
  ServerAPIHandler::GetRequest<Record>("7", "event/claim", {}, {{"event_id", "3"}, {"user_id", "8"}});
  EXPECT_EQ(sent(), "event/claim game_id=g&lang=en&user_id=8&event_id=3");

  ServerAPIHandler::RegisterUser("s", "Rosa", "", "1.0", "token", "", {});
  EXPECT_EQ(sent(),
            "register game_id=g&lang=en&social_id=s&user_name=Rosa&v=1.0&os=android&pns_token_id=token");
  EXPECT_TRUE(ServerAPIHandler::IsServerApiRegistered);
  Ask({500, ""});
  EXPECT_FALSE(ServerAPIHandler::IsServerApiRegistered);

  ServerAPIHandler::SubmitVotingEvents({"dress_1", "bg_2"}, 3, 5'000'000'000, "1.0", 9, {});
  EXPECT_EQ(sent(),
            "event/submit "
            "items_applied=dress_1%2Cbg_2&event_id=3&user_id=5000000000&game_id=g&score=9&v=1.0&os=android");
}

TEST_F(GameServer, OnlyWhatIsUnclaimedAndKnownIsSummed) {
  const std::string bands =
      R"("rewards": [{"packType": "pack_2", "awards": [{"currencyType": "coins", "amount": 50}]},
      {"packType": "pack_4", "awards": [{"currencyType": "Diamonds", "amount": 5}, {"currencyType": "coin", "amount": 100},
                                        {"currencyType": "gems", "amount": 9}]}]})";
  const auto result = [&](const std::string& fields) { return "{" + fields + bands; };
  player.serverUserID = 5;
  auto& handler = Zelq::Voting::VotingEventHandler::Instance();
  for (const WebReply& bad : {WebReply{503, ""}, WebReply{200, "{"}}) {
    replies["events/winnings"] = bad;
    handler.CheckForServerResult();
    Pass(1);
    EXPECT_TRUE(handler.updatedUserRewardPacks.empty());
  }
  replies["events/winnings"] = {
      200, "{\"events\": [" +
               Join({result(R"("submission": {"votes_average": 7},)"),
                     result(R"("submission": {"votes_average": 10},)"),
                     result(R"("reward_claimed": true, "submission": {"votes_average": 10},)"), result("")},
                    ",") +
               "]}"};
  handler.CheckForServerResult();
  Pass(1);
  EXPECT_EQ(ToJson(handler.updatedUserRewardPacks.at(0)), R"({"currencyType":0,"amount":150})");
  EXPECT_EQ(ToJson(handler.updatedUserRewardPacks.at(1)), R"({"currencyType":1,"amount":5})");
  EXPECT_EQ(handler.updatedUserRewardPacks.size(), 2u);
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
  const std::string told = replies["users/get_lost_currency"].body;
  for (const WebReply& refusal : {WebReply{200, R"({"success": false})"}, WebReply{403, ""}}) {
    replies["users/get_lost_currency"] = {200, told};
    replies["users/claim_lost_currency"] = refusal;
    EXPECT_EQ(CoinsAfterwards(), 100);
    replies["users/get_lost_currency"] = {200, R"({"currencies": []})"};
    EXPECT_EQ(CoinsAfterwards(), 100) << "nor at the next start";
  }
}

TEST_F(LostCurrency, ArrivesOnceWhenTheGameEndsDuringTheClaim) {
  replies["users/claim_lost_currency"] = {500, ""};
  EXPECT_EQ(CoinsAfterwards(), 100);
  replies["users/claim_lost_currency"] = {400, "already claimed"};
  EXPECT_EQ(CoinsAfterwards(), 100);
  replies["users/get_lost_currency"] = {200, R"({"currencies": [{"lost_coins": "9"}]})"};
  EXPECT_EQ(CoinsAfterwards(), 155) << "of the rest nothing can be claimed";
  EXPECT_EQ(CoinsAfterwards(), 155);
}

TEST_F(LostCurrency, TakesNothingAndClaimsOnlyWhatPays) {
  for (const char* entry : {R"({"lost_coins": -50})", R"({"lost_coins": "50"})"}) {
    replies["users/get_lost_currency"] = {200, Format(R"({"currencies": [{0}]})", entry)};
    asked.clear();
    EXPECT_EQ(CoinsAfterwards(), 100) << entry;
    EXPECT_EQ(asked.size(), 1u) << "it can be claimed only once";
  }
  replies["users/get_lost_currency"] = {200, R"({"currencies": [{"lost_coins": -50, "bonus_coins": 5}]})"};
  EXPECT_EQ(CoinsAfterwards(), 105);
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
