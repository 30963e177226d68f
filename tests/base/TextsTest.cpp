#include <gtest/gtest.h>

#include "base/Format.h"
#include "base/Json.h"

TEST(Format, FillsPatterns) {
  const struct {
    std::string filled, expected;
  } cases[] = {
      {Format("{0} of {1}", 3, "ten"), "3 of ten"},
      {Format("{0:D2}:{1:00}", 7, -7), "07:-07"},
      {Format("{0:0.0} {1:0.0}", 0.25, 9.96f), "0.3 10.0"},
      {Format("{0:0.}", 12.5), "13"},
      {Format("{0:N1} {1:N2}", 1234567.25, -0.004), "1,234,567.3 0.00"},
      {Format("{0:N2}", 2.675), "2.68"},
      {Format("{0:#,#}|{1:#,#}|{2:#,#}", 1234567, 0, 999.5), "1,234,567||1,000"},
      {Format("{0}", 0.1f), "0.1"},
      {Format("{0} {0:star|stars}, {1} {1:level|levels}", "1", 0), "1 star, 0 levels"},
      {Format("{0} {1}", 1e6, 1e20), "1000000 1e+20"},
      // What makes no sense stays.
      {Format("{1} {0:Q3} {0:N-5} {0:D2} {x} {", 1.5), "{1} {0:Q3} {0:N-5} {0:D2} {x} {"},
      {Format("100% {fun} {0}", 1), "100% {fun} 1"},
  };
  for (const auto& each : cases) EXPECT_EQ(each.filled, each.expected);
}

TEST(Text, ChangesCaseInEveryScript) {
  EXPECT_EQ(ToUpper("style für ırmak, мода, ơi \xFF"), "STYLE FÜR IRMAK, МОДА, ƠI \xFF");
  EXPECT_EQ(ToLower("ŁÓDŹ ЇЖАК"), "łódź їжак");
}

TEST(Text, ParsesNumbersStrictly) {
  EXPECT_EQ(ParseFloat(" +2.5e1 "), 25.0f);
  EXPECT_EQ(ParseWhole("-12"), -12);
  for (const char* text : {"", "-", "+-1", "0,5", "12a", "inf", "nan", "6.2.1"})
    EXPECT_FALSE(ParseNumber(text)) << text;
  EXPECT_FALSE(ParseWhole("2.5"));
}

TEST(Json, KeepsWholeNumbersApart) {
  const std::string text = R"({"b":[1,1.0,"x"],"a":{"deep":{"flag":true}},"none":null})";
  Json json = Json::Parse(text);
  EXPECT_EQ(json.Write(), text);
  EXPECT_TRUE(json["b"][0].IsWhole());
  EXPECT_FALSE(json["b"][1].IsWhole());
  EXPECT_TRUE(json.At("a/deep/flag").Flag());
  EXPECT_FALSE(json.At("a/missing/flag"));
  EXPECT_EQ(json["b"][7].Whole(), 0);
  json.Set("b", 2);
  EXPECT_EQ(
      json.Write(true),
      "{\n  \"b\": 2,\n  \"a\": {\n    \"deep\": {\n      \"flag\": true\n    }\n  },\n  \"none\": null\n}");
}

TEST(Json, SurvivesWhatPlayersType) {
  EXPECT_FALSE(Json::Parse("{broken"));
  // A letter cut in two, and numbers that JSON does not know.
  const Json odd = Json::Members{{"text", "\xC3"}, {"number", 1.0 / 0.0}};
  EXPECT_EQ(Json::Parse(odd.Write())["text"].Text(), "\xC3");
}
