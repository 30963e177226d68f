#include "ui/TextLocalization.h"

#include <algorithm>
#include <list>
#include <map>
#include <unordered_map>
#include <utility>

#include "base/Json.h"
#include "base/Log.h"
#include "engine/PreparedData.h"
#include "engine/scenes/TextKeys.h"
#include "engine/ui/Text.h"
#include "ui/CSVReader.h"
#include "ui/TextLocalize.h"

namespace {

struct ByText {
  using is_transparent = void;
  size_t operator()(std::string_view text) const { return std::hash<std::string_view>()(text); }
};
using Fields = std::vector<std::string>;

// One for each language, in the order of the files' columns. Most are never shown, so that they are taken out
// of the file only when somebody asks for one.
class Texts {
 public:
  Texts() = default;
  explicit Texts(std::string_view record) : record_(record) {}

  const Fields& all() {
    if (record_.empty()) return texts_;
    CSVReader(std::exchange(record_, {})).Read(texts_);
    texts_.erase(texts_.begin());  // the key
    return texts_;
  }

 private:
  std::string_view record_;
  Fields texts_;
};

struct Dictionary {
  std::list<std::string> files;  // in which the records lie
  std::unordered_map<std::string, Texts, ByText, std::equal_to<>> records;

  const Fields* Find(std::string_view key) {
    const auto found = records.find(key);
    return found == records.end() ? nullptr : &found->second.all();
  }
};
Dictionary dictionary;
std::map<int, Dictionary> languageTexts;  // what each language has in a file of its own, once somebody asks
constexpr int english = 0;
int currentLanguageIndex = -1;
size_t nbLocaFiles = 0;

std::string KeyOf(std::string_view record) {
  const size_t end = std::min(record.find_first_of(",\"\\"), record.size());
  if (end == record.size() || record[end] == ',') return std::string(record.substr(0, end));
  Fields fields;
  CSVReader(record).Read(fields);
  return fields.front();
}

enum class Twice { KeepFirst, TakeLast };

void AddRecords(Dictionary& to, CSVReader& reader, const std::string& prefix, Twice twice) {
  for (std::string_view record = reader.Next(); !record.empty(); record = reader.Next()) {
    const auto [entry, added] = to.records.try_emplace(prefix + KeyOf(record));
    if (added || twice == Twice::TakeLast) entry->second = Texts(record);
  }
}

bool LoadCSV(std::string csv, const std::string& prefix, Twice twice) {
  CSVReader reader(dictionary.files.emplace_back(std::move(csv)));
  Fields header;
  if (!reader.Read(header) || header.size() < 2 || header[0] != "KEY") return false;
  std::vector<std::string>& languages = TextLocalization::AvailableLanguages;
  if (languages.empty()) languages.assign(header.begin() + 1, header.end());
  if (header.size() != languages.size() + 1) return false;
  AddRecords(dictionary, reader, prefix, twice);
  return true;
}

TextLocalizationFiles Files() {
  const auto list = Resources::Data<TextLocalizationFiles>("Localization");
  return list ? *list : TextLocalizationFiles();
}

Dictionary& TextsOf(int language) {
  const auto [found, isNew] = languageTexts.try_emplace(language);
  Dictionary& texts = found->second;
  const std::string folder = isNew ? Files().languageFolder : "";
  if (folder.empty()) return texts;
  const std::string file = folder + "/" + TextLocalization::AvailableLanguages[static_cast<size_t>(language)];
  CSVReader reader(texts.files.emplace_back(Resources::Text(file).value_or("")));
  reader.Next();  // names the language
  AddRecords(texts, reader, "", Twice::KeepFirst);
  if (!texts.records.empty()) return texts;
  LogError("the texts in \"" + file + "\" can't be read");
  if (language != english) texts.records = TextsOf(english).records;
  return texts;
}

// Null: there is none, which is something else than an empty one.
const std::string* Find(std::string_view key, int language) {
  const auto column = static_cast<size_t>(language);
  if (column >= TextLocalization::AvailableLanguages.size()) return nullptr;
  if (const Fields* texts = dictionary.Find(key)) return column < texts->size() ? &(*texts)[column] : nullptr;
  const Fields* own = TextsOf(language).Find(key);
  return own && !own->empty() ? &own->front() : nullptr;
}

void LoadAll(const std::vector<std::string>& files) {
  dictionary = {};
  languageTexts.clear();
  for (const std::string& file : files) {
    std::optional<std::string> csv = Resources::Text(file);
    if (!csv || !LoadCSV(*std::move(csv), "", Twice::KeepFirst))
      LogError("the texts in \"" + file + "\" can't be read");
  }
  nbLocaFiles = files.size();

  TextKeys::SetSource([](const std::string& key, Node& label) {
    label.GetOrAdd<TextLocalize>().key = key;
    return TextLocalization::Get(key);
  });
}

}  // namespace

std::vector<std::string> TextLocalization::AvailableLanguages;
Event<> TextLocalization::LocalizationChanged;

void TextLocalization::Init() {
  const std::vector<std::string> files = Files().files;
  if (files.size() != nbLocaFiles || dictionary.records.empty()) LoadAll(files);
}
std::vector<Request<Nothing>> TextLocalization::ReadAhead() {
  std::vector<Request<Nothing>> all;
  for (const std::string& file : Files().files) all.push_back(Resources::PrepareText(file));
  return all;
}
void TextLocalization::ForceInit() { LoadAll(Files().files); }

bool TextLocalization::Load(std::string_view csv) { return LoadCSV(std::string(csv), "", Twice::KeepFirst); }
bool TextLocalization::Load(std::string_view csv, int SpecialEventId) {
  return LoadCSV(std::string(csv), std::to_string(SpecialEventId) + "_", Twice::TakeLast);
}

// Chinese, Japanese and Korean share letters, but not all of their shapes.
static std::string ShapesOf(std::string_view language) {
  constexpr std::pair<std::string_view, const char*> codes[] = {
      {"Japanese", "ja"}, {"Mandarin", "zh-cn"}, {"TraditionalChinese", "zh-tw"}, {"Korean", "ko"}};
  const auto found = std::ranges::find(codes, language, &std::pair<std::string_view, const char*>::first);
  return found == std::end(codes) ? "" : found->second;
}

bool TextLocalization::SelectLanguage(std::string_view language) {
  Text::SetLanguage(ShapesOf(language));
  const auto found = std::ranges::find(AvailableLanguages, language);
  const bool known = found != AvailableLanguages.end();
  currentLanguageIndex = known ? static_cast<int>(found - AvailableLanguages.begin()) : -1;
  languageTexts.clear();
  LocalizationChanged.Raise();
  return known;
}

std::string TextLocalization::CurrentLanguage() {
  return currentLanguageIndex < 0 ? "" : AvailableLanguages[static_cast<size_t>(currentLanguageIndex)];
}

std::string TextLocalization::Get(std::string_view key) { return Get(key, currentLanguageIndex); }
std::string TextLocalization::Get(std::string_view key, int languageIndex) {
  const std::string* text = Find(key, languageIndex);
  return text ? *text : std::string(key);
}

std::string TextLocalization::GetText(std::string_view key, Text* label) {
  const std::string* text = Find(key, currentLanguageIndex);
  if (!text || text->empty()) return std::string(key);
  if (!label) return *text;
  if (auto* localize = label->Get<TextLocalize>(); localize && !localize->donotUseIt) {
    localize->key = key;
    label->SetText(*text);
  } else {
    TextLocalize::Follow(*label, [key = std::string(key)] { return Get(key); });
  }
  return *text;
}

std::string TextLocalization::GetTextInEnglish(std::string_view key) {
  const std::string* text = currentLanguageIndex < 0 ? nullptr : Find(key, english);
  return text ? *text : "";
}

std::vector<std::string> TextLocalization::GetAll(std::string_view key) {
  Fields texts;
  for (size_t i = 0; i < AvailableLanguages.size(); ++i)
    if (const std::string* text = Find(key, static_cast<int>(i))) texts.push_back(*text);
  return texts;
}

bool TextLocalization::Exists(std::string_view key) {
  return dictionary.records.contains(key) || Find(key, std::max(currentLanguageIndex, 0));
}

std::vector<std::string> TextLocalization::Keys() {
  std::vector<std::string> keys;
  for (const auto& each : dictionary.records) keys.push_back(each.first);
  return keys;
}

std::string DynamicLocalization::Watch_Video_Key, DynamicLocalization::Enough_Coin_Key;
std::string DynamicLocalization::Outfit_Closet_Key, DynamicLocalization::BG_Closet_Key,
    DynamicLocalization::Makeup_Closet_Key;

void DynamicLocalization::UpdateKeyValues(std::string_view json) {
  const Json data = Json::Parse(json);
  Watch_Video_Key = data["wvt"].Text();
  Enough_Coin_Key = data["ec"].Text();
  Outfit_Closet_Key = data["outfit_closet"].Text();
  BG_Closet_Key = data["bg_closet"].Text();
  Makeup_Closet_Key = data["makeup_closet"].Text();
}
