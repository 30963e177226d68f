#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Event.h"
#include "base/Fields.h"
#include "base/Request.h"

class Text;

// The files of texts that the app brings along, in the order in which they are read.
struct TextLocalizationFiles {
  std::vector<std::string> files;
  // Long texts, in a file for each language, "customers/French": only the player's own is read.
  std::string languageFolder;
  FIELDS(files, languageFolder)
};

// Every text that the player reads, by its key and in the player's language.
class TextLocalization {
 public:
  // Reads the app's files unless they are there already; ForceInit reads them again.
  static void Init();
  static void ForceInit();
  // Has the files read off the frame.
  static std::vector<Request<Nothing>> ReadAhead();
  // False: it is no such file, or has other languages than the first one. Of two texts with one key the first
  // is kept.
  static bool Load(std::string_view csv);
  // For what belongs to one event: its keys begin with the event's number, "12_title", and later texts
  // replace earlier ones.
  static bool Load(std::string_view csv, int SpecialEventId);

  // By its name in the files: "French". False: no text is in that language, and keys are shown.
  static bool SelectLanguage(std::string_view language);
  static std::string CurrentLanguage();
  static std::vector<std::string> AvailableLanguages;
  // After every selection.
  static Event<> LocalizationChanged;

  // The key itself when there is no text.
  static std::string Get(std::string_view key);
  static std::string Get(std::string_view key, int languageIndex);
  // Puts it on the label too, which from then on follows the language. Without a text the label stays as it
  // is.
  static std::string GetText(std::string_view key, Text* label);
  // For reports; empty when there is none.
  static std::string GetTextInEnglish(std::string_view key);
  static std::vector<std::string> GetAll(std::string_view key);
  static bool Exists(std::string_view key);
  static std::vector<std::string> Keys();
};

// The keys of some texts differ from one version of the game to another, and stand in a table of their own.
class DynamicLocalization {
 public:
  static void UpdateKeyValues(std::string_view json);

  static std::string Watch_Video_Key, Enough_Coin_Key;
  static std::string Outfit_Closet_Key, BG_Closet_Key, Makeup_Closet_Key;
};
