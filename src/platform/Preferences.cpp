#include "platform/Preferences.h"

#include <algorithm>
#include <map>
#include <utility>
#include <variant>

#include "base/Json.h"
#include "base/Saturate.h"
#include "platform/Files.h"
#include "platform/SavedTogether.h"

namespace Preferences {
namespace {

constexpr std::string_view fileName = "preferences.json";

using Value = std::variant<int, float, std::string>;
std::map<std::string, Value, std::less<>> values;
bool changed = false, lastWriteFailed = false;
int writesUnderWay = 0;

// What waits for the end of the last OneSave.
int openSaves = 0;
std::vector<FileToSave> waiting;
std::vector<std::function<void(bool)>> waitingToHear;

// Files of steps that failed. The next step has them too: no mark of a prize may outlive the prize.
std::vector<FileToSave> missed;
std::map<std::string, int> newestStep;
int steps = 0;

void AddMissed(std::vector<FileToSave>& files) {
  for (FileToSave& older : std::exchange(missed, {}))
    if (std::ranges::find(files, older.name, &FileToSave::name) == files.end())
      files.push_back(std::move(older));
}

void KeepMissed(const std::vector<FileToSave>& files, int step) {
  const Folder& data = Files::Data();
  for (const FileToSave& file : files) {
    // A folder of that name would make every step fail.
    const bool isHopeless = data.Has(file.name) && !data.HasFile(file.name);
    if (newestStep[file.name] == step && !isHopeless) missed.push_back(file);
  }
}

template <class T>
const T* Find(std::string_view key) {
  const auto found = values.find(key);
  return found == values.end() ? nullptr : std::get_if<T>(&found->second);
}

void Set(std::string_view key, Value value) {
  const auto found = values.find(key);
  if (found != values.end() && found->second == value) return;
  changed = true;
  if (found == values.end())
    values.emplace(key, std::move(value));
  else
    found->second = std::move(value);
}

Value FromJson(const Json& json) {
  if (json.IsText()) return json.Text();
  if (json.IsWhole()) return Saturated<int>(json.Whole());
  return Saturated<float>(json.Number());
}

struct ToJson {
  Json operator()(int number) const { return number; }
  Json operator()(float number) const { return double{number}; }
  Json operator()(const std::string& text) const { return text; }
};

}  // namespace

int Int(std::string_view key, int otherwise) {
  const int* number = Find<int>(key);
  return number ? *number : otherwise;
}

float Float(std::string_view key, float otherwise) {
  const float* number = Find<float>(key);
  return number ? *number : otherwise;
}

std::string Text(std::string_view key, std::string_view otherwise) {
  const std::string* text = Find<std::string>(key);
  if (text) return *text;
  return Has(key) ? std::string() : std::string(otherwise);
}

void SetInt(std::string_view key, int value) { Set(key, value); }
void SetFloat(std::string_view key, float value) { Set(key, value); }
void SetText(std::string_view key, std::string_view value) { Set(key, std::string(value)); }

bool Has(std::string_view key) { return values.contains(key); }

void Delete(std::string_view key) {
  const auto found = values.find(key);
  if (found == values.end()) return;
  values.erase(found);
  changed = true;
}

void Save() { SaveWith({}); }

void SaveWith(std::vector<FileToSave> files, std::function<void(bool)> then) {
  if (openSaves > 0) {
    for (FileToSave& file : files) {
      std::erase_if(waiting, [&](const FileToSave& older) { return older.name == file.name; });
      waiting.push_back(std::move(file));
    }
    if (then) waitingToHear.push_back(std::move(then));
    return;
  }
  // A full disk may have room again.
  const bool isAlsoMine = changed || lastWriteFailed;
  if (files.empty() && !isAlsoMine) return;
  AddMissed(files);
  const int step = ++steps;
  for (const FileToSave& file : files) newestStep[file.name] = step;
  const std::vector<FileToSave> others = files;
  if (isAlsoMine) {
    changed = lastWriteFailed = false;
    ++writesUnderWay;
    files.push_back({std::string(fileName), [copy = values] {
                       Json::Members members;
                       members.reserve(copy.size());
                       for (const auto& [key, value] : copy)
                         members.emplace_back(key, std::visit(ToJson(), value));
                       return Json(std::move(members)).Write();
                     }});
  }
  Files::WriteTogether(std::move(files), [=, then = std::move(then)](bool written) {
    if (!written) KeepMissed(others, step);
    if (isAlsoMine) {
      --writesUnderWay;
      lastWriteFailed = !written;
    }
    if (then) then(written);
  });
}

OneSave::OneSave() { ++openSaves; }
OneSave::~OneSave() {
  if (--openSaves > 0) return;
  SaveWith(std::exchange(waiting, {}), [all = std::exchange(waitingToHear, {})](bool written) {
    for (const auto& each : all) each(written);
  });
}

void EndFrame() {
  if (changed && writesUnderWay == 0) Save();
}

void Load() {
  values.clear();
  changed = lastWriteFailed = false;
  missed.clear();
  if (!Files::Data().Has(fileName)) return;
  // A folder of that name reads as nothing, and no save could take its place.
  const Json json = Json::Parse(Files::Data().Read(fileName).value_or(""));
  if (!json.IsObject()) return Files::Data().SetAside(fileName);
  for (const auto& [key, value] : json.members()) values.emplace(key, FromJson(value));
}

}  // namespace Preferences
