#include "engine/Resources.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <map>

#include "base/Jobs.h"
#include "base/Log.h"
#include "engine/scenes/Blueprints.h"

namespace fs = std::filesystem;

namespace {

constexpr std::initializer_list<std::string_view> textEndings = {"",     ".txt", ".json",
                                                                 ".csv", ".xml", ".bytes"};

std::vector<std::string>& Folders() {
  static std::vector<std::string> folders;
  return folders;
}

// Leads nowhere but down.
bool IsPlain(std::string_view path) {
  if (path.empty() || path.find_first_of(std::string_view("\\\0", 2)) != path.npos) return false;
  for (size_t from = 0; from <= path.size();) {
    const size_t end = std::min(path.find('/', from), path.size());
    const std::string_view part = path.substr(from, end - from);
    if (part.empty() || part == "." || part == "..") return false;
    from = end + 1;
  }
  return true;
}

std::optional<std::string> Read(const std::string& file) {
  std::ifstream stream(file, std::ios::binary | std::ios::ate);
  if (file.empty() || !stream) return std::nullopt;
  std::string bytes(static_cast<size_t>(std::max<std::streamoff>(stream.tellg(), 0)), '\0');
  stream.seekg(0).read(bytes.data(), static_cast<std::streamsize>(bytes.size()));
  return bytes;
}

struct SharedRecord {
  Resources::AnyRecord record;
  const FieldTable* fields;
};

}  // namespace

void Resources::AddFolder(std::string_view folder) {
  Folders().emplace_back(folder);
  Blueprints::Forget();
}

std::string Resources::File(std::string_view path, std::initializer_list<std::string_view> endings) {
  if (!IsPlain(path)) return {};
  std::error_code error;
  for (const std::string& folder : Folders()) {
    for (const std::string_view ending : endings) {
      std::string file = folder + "/" + std::string(path) + std::string(ending);
      if (fs::is_regular_file(file, error)) return file;
    }
  }
  return {};
}

std::optional<std::string> Resources::Text(std::string_view path) { return Read(File(path, textEndings)); }

Request<std::string> Resources::TextLater(std::string_view path) {
  const Request<std::string> request;
  const auto text = std::make_shared<std::optional<std::string>>();
  Jobs::Run([file = File(path, textEndings), text] { *text = Read(file); },
            [name = std::string(path), text, request] {
              if (*text)
                request.Finish(std::move(**text));
              else
                request.Fail("there is no text \"" + name + "\"");
            });
  return request;
}

std::vector<std::string> Resources::List(std::string_view folder) {
  std::vector<std::string> paths;
  if (!IsPlain(folder)) return paths;
  std::error_code error;
  for (const std::string& each : Folders()) {
    for (const fs::directory_entry& entry : fs::directory_iterator(each + "/" + std::string(folder), error)) {
      if (entry.is_regular_file(error))
        paths.push_back(std::string(folder) + "/" + entry.path().stem().string());
    }
  }
  std::sort(paths.begin(), paths.end());
  paths.erase(std::unique(paths.begin(), paths.end()), paths.end());
  return paths;
}

Resources::AnyRecord Resources::SharedData(std::string_view path, const FieldTable& fields,
                                           AnyRecord (*make)()) {
  static std::map<std::string, SharedRecord, std::less<>> known;
  const auto found = known.find(path);
  if (found != known.end()) return found->second.fields == &fields ? found->second.record : nullptr;
  const std::optional<std::string> json = Read(File(path, {".json"}));
  if (!json) return nullptr;
  const AnyRecord record = make();
  if (!ReadRecord(record.get(), fields, *json)) {
    LogError("the data in \"" + std::string(path) + "\" can't be read");
    return nullptr;
  }
  known.emplace(path, SharedRecord{record, &fields});
  return record;
}

bool Resources::HasTemplate(std::string_view path) { return Blueprints::OfTemplate(path) != nullptr; }

Node& Resources::Instantiate(std::string_view path, Node& parent) {
  const std::shared_ptr<const Blueprint> blueprint = Blueprints::OfTemplate(path);
  if (!blueprint) throw std::runtime_error("there is no template \"" + std::string(path) + "\"");
  Node& node = blueprint->Build(parent);
  blueprint->Activate(node);
  return node;
}
