/*
 * Gives a customer's title and story in another language, found by her English title in text files
 * that are read once. Speak falls back to English where a translation is missing, and notes which
 * titles were asked for and which were not found. TellWhatIsMissing and Unspoken report from these
 * notes, so they make sense only after all customers have spoken.
 */
#include "content/Customers.h"

#include <algorithm>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <mutex>
#include <stdexcept>

#include "content/LevelLines.h"

namespace {

using Customers = std::map<std::string, Customer>;  // by their English titles

// In letters: what a tile shows of a title, and the brief of a story.
constexpr std::ptrdiff_t longestTitle = 30, longestStory = 150;

std::ptrdiff_t LettersOf(const std::string& text) {
  // Counts UTF-8 characters by skipping the continuation bytes, which begin with the bits 10: "é"
  // has two bytes but counts as one.
  return std::ranges::count_if(text, [](char each) { return (each & 0xC0) != 0x80; });
}

// Splits "English title | title | story" at the first and the last bar, so a further bar in
// between becomes part of the translated title. With one bar or none, both searches give the same
// result and the line is refused.
Customers::value_type Read(const std::string& line) {
  const std::string bar = " | ";
  const size_t first = line.find(bar), last = line.rfind(bar);
  if (first == last) throw std::invalid_argument("a part is missing");
  const size_t begin = first + bar.size();
  const Customer customer{line.substr(begin, last - begin), line.substr(last + bar.size())};
  if (customer.title.empty() || customer.story.empty()) throw std::invalid_argument("a part is empty");
  if (LettersOf(customer.title) > longestTitle || LettersOf(customer.story) > longestStory)
    throw std::length_error("too long for its place");
  return {line.substr(0, first), customer};
}

Customers ReadLanguage(const std::filesystem::path& path) {
  Customers customers;
  std::ifstream file(path);
  for (std::string line; std::getline(file, line);) {
    if (line.empty() || line.starts_with('#')) continue;
    try {
      // Thrown inside the try, so that this message also gets the name of the file and the line.
      if (!customers.insert(Read(line)).second) throw std::invalid_argument("she is there twice");
    } catch (const std::exception& error) {
      throw std::invalid_argument(path.filename().string() + ": " + line + ": " + error.what());
    }
  }
  return customers;
}

const std::map<std::string, Customers>& Languages() {
  static const std::map<std::string, Customers> all = [] {
    std::map<std::string, Customers> languages;
    for (const auto& file : std::filesystem::directory_iterator(TEXTS_FOLDER "/customers"))
      if (file.path().extension() == ".txt")
        languages[file.path().stem().string()] = ReadLanguage(file.path());
    return languages;
  }();
  return all;
}

// The languages know a customer by her English title, wherever in the game she is: another one of that title
// would speak her words.
void ExpectOneOf(const Customer& english) {
  static std::mutex turn;
  // Begins with the customers of all levels, so one from elsewhere is compared with them even if
  // she speaks first.
  static std::map<std::string, std::string> stories = [] {
    std::map<std::string, std::string> ofLevels;
    for (Mode mode : modes)
      for (const LevelLine& level : LevelLines(mode)) ofLevels.try_emplace(level.title, Told(level));
    return ofLevels;
  }();
  // The stories are shared by all interpreters, so threads take turns at them.
  const std::scoped_lock mine(turn);
  // A new title is remembered with its story; a known one passes only if the story is the same, so
  // a customer may speak repeatedly.
  if (stories.try_emplace(english.title, english.story).first->second != english.story)
    throw std::invalid_argument("two customers are called \"" + english.title + "\"");
}

}  // namespace

Customer Interpreter::Speak(const std::string& language, const Customer& english) {
  // Checked before the language is looked at, so a clash is found in English too.
  ExpectOneOf(english);
  spoken_.insert(english.title);
  if (language == "English") return english;
  if (const auto customers = Languages().find(language); customers != Languages().end())
    if (const auto found = customers->second.find(english.title); found != customers->second.end())
      return found->second;
  // A language without a file ends up here as well, once for each call.
  missing_[language].push_back(english.title);
  return english;
}

void Interpreter::TellWhatIsMissing() const {
  if (missing_.empty()) return;
  std::string line = "Still in English: ";
  for (const auto& [language, titles] : missing_)
    line += language + " (" + std::to_string(titles.size()) + "), ";
  // Speak adds a language only together with a title, so there is a first one to show.
  std::puts((line + "first \"" + missing_.begin()->second.front() + "\"").c_str());
}

std::string Interpreter::Unspoken() const {
  std::string words;
  for (const auto& [language, customers] : Languages())
    for (const auto& [title, customer] : customers)
      if (!spoken_.contains(title)) words += language + ": " + customer.title + ": " + customer.story + "\n";
  return words;
}
