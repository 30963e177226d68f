/*
 * Checks how scripts of commands and the options of a run are read, and how mistakes in them are
 * explained. ReadScript takes the text and a table of command forms and gives one entry for each
 * command, with its places, text or seconds filled in as the form demands. Wrong input throws
 * std::invalid_argument, whose message for a script begins with the line number. No world or clock
 * is needed here.
 */
#include <stdexcept>

#include <gtest/gtest.h>

#include "engine/app/RunOptions.h"
#include "engine/app/Script.h"

namespace {

// The second column says what follows the command's name, with optional parts in brackets. The
// same words appear in the message when something is missing.
constexpr CommandForm forms[] = {
    {"tap", "PLACE", ""},           {"drag", "FROM to TO [SECONDS]", ""},
    {"wait", "NAME [SECONDS]", ""}, {"expect", "NAME TEXT", ""},
    {"clock", "SPAN", ""},          {"back", "", ""},
};

// Gives "none" when the script is read without complaint, so a mistake that goes unnoticed fails
// the comparison instead of passing silently.
std::string MistakeIn(std::string_view script) {
  try {
    ReadScript(script, forms);
  } catch (const std::invalid_argument& mistake) {
    return mistake.what();
  }
  return "none";
}

}  // namespace

TEST(Script, UnderstandsWhatCommandsNeed) {
  const auto script = ReadScript(R"(# opens the shop
tap Header/shop

  tap 540 960.5   # the middle
drag "a dress" to 100 200 0.5
drag 1 2 to model to 3 4
expect coins 1,500 left
clock -1d12h)",
                                 forms);
  ASSERT_EQ(script.size(), 6u);
  EXPECT_EQ(script[0].place.name, "Header/shop");
  EXPECT_EQ(script[0].line, 2);
  EXPECT_EQ(script[1].place.point, (Vec2{540, 960.5f}));
  EXPECT_EQ(script[2].place.name, "a dress");
  EXPECT_EQ(script[2].targets[0].point, (Vec2{100, 200}));
  EXPECT_EQ(script[2].seconds, 0.5);
  // A drag may have several targets, each a name or a point. Without a number at the end its
  // seconds stay empty, which differs from zero.
  EXPECT_EQ(script[3].targets[0].name, "model");
  EXPECT_EQ(script[3].targets.at(1).point, (Vec2{3, 4}));
  EXPECT_FALSE(script[3].seconds);
  EXPECT_EQ(script[4].text, "1,500 left");
  // The sign holds for the whole span: a day and twelve hours back is -36 hours, or -129600
  // seconds.
  EXPECT_EQ(script[5].seconds, -1.5 * 86400);
}

TEST(Script, NamesTheLineAndTheMistake) {
  const std::pair<const char*, const char*> cases[] = {
      {"back\ntip play", "2: there is no command \"tip\""},
      {"tap", "1: something is missing; it is written: tap PLACE"},
      {"back now", "1: \"now\" is too much"},
      {"drag a b", "1: \"to\" is missing"},
      {"wait shop soon", "1: \"soon\" is no number of seconds"},
      {"clock 26", "1: a span of time is written like +26h"},
      {"tap \"a dress", "1: a quote is opened"},
  };
  for (const auto& [script, mistake] : cases)
    EXPECT_EQ(MistakeIn(script).find(mistake), 0u) << MistakeIn(script);
}

TEST(RunOptions, AreReadOrExplained) {
  const char* const good[] = {"game",        "--size", "540x960",    "--set",
                              "network=off", "--set",  "network=on", "--real-time"};
  const RunOptions options = RunOptions::Of(8, good);
  EXPECT_EQ(options.height, 960);
  EXPECT_TRUE(options.realTime);
  // The later value for the same name replaces the earlier one instead of being added to it.
  EXPECT_EQ(options.settings, std::vector<std::string>{"network=on"});

  // An option without its value, an unknown option, and a value that belongs to no option.
  for (const char* const wrong : {"--size", "--sise", "540x960"}) {
    const char* const bad[] = {"game", wrong};
    EXPECT_THROW(RunOptions::Of(2, bad), std::invalid_argument) << wrong;
  }
}
