#include <gtest/gtest.h>

#include "base/Fields.h"

namespace {

enum class Kind { None = -1, Coin, Diamond };

struct Price {
  std::string name;
  Kind kind = Kind::Coin;
  int amount = 10;
  FIELDS(name, kind, amount)
};

struct Purse {
  bool open = true;
  float share = 0.1f;
  int64_t date = 1;
  std::vector<Price> prices{{"bag_1", Kind::Diamond, 3}};
  Price last;
  int opened = 0;
  void Open() { ++opened; }
  void Rename(const std::string& name) { last.name = name; }
  FIELDS(open, share, date, prices, last, Open, Rename)
};

TEST(Fields, WritesCompactlyInOrder) {
  Purse purse;
  purse.last.name = "say \"hi\"\n";
  EXPECT_EQ(ToJson(purse),
            R"({"open":true,"share":0.1,"date":1,"prices":[{"name":"bag_1","kind":1,"amount":3}],)"
            R"("last":{"name":"say \"hi\"\n","kind":0,"amount":10}})");
}

TEST(Fields, ReadingOverwritesOnlyWhatIsThere) {
  Purse purse;
  purse.last = {"old", Kind::Diamond, 99};
  EXPECT_TRUE(
      FromJson(purse, R"({"date":9007199254740993,"prices":[{"amount":5},{}],"last":{"name":"new"},"x":1})"));
  EXPECT_TRUE(purse.open);
  EXPECT_EQ(purse.date, 9007199254740993);
  ASSERT_EQ(purse.prices.size(), 2u);
  EXPECT_EQ(purse.prices[0].amount, 5);
  EXPECT_EQ(purse.prices[0].name, "");
  EXPECT_EQ(purse.last.amount, 10) << "a nested record is replaced whole";

  const std::string before = ToJson(purse);
  for (const char* damaged : {"", "[]", "{\"date\":", "null"}) EXPECT_FALSE(FromJson(purse, damaged));
  EXPECT_TRUE(FromJson(purse, R"({"date":"text","prices":7,"open":[]})"));
  EXPECT_EQ(ToJson(purse), before);
}

TEST(Fields, EnumerationsAndListsAreWrittenByHandAsTheyRead) {
  std::vector<Kind> kinds;
  const ValueType& type = TypeOf(Tag<std::vector<Kind>>{});
  EXPECT_TRUE(type.Parse(&kinds, "diamond, None,0"));
  EXPECT_EQ(kinds, (std::vector{Kind::Diamond, Kind::None, Kind::Coin}));
  EXPECT_FALSE(type.Parse(&kinds, "Diamond, Ticket"));
  EXPECT_EQ(kinds.size(), 3u);
  EXPECT_EQ(NameOf(Kind::None), "None");
  EXPECT_EQ(NameOf(static_cast<Kind>(7)), "");
}

TEST(Fields, OperationsAreCalledByName) {
  Purse purse;
  purse.Fields().Find("Open")->Call(&purse, nullptr);
  const std::string name = "silk";
  purse.Fields().Find("Rename")->Call(&purse, &name);
  EXPECT_EQ(purse.opened, 1);
  EXPECT_EQ(purse.last.name, "silk");
}

}  // namespace
