#include "engine/Resources.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <map>
#include <mutex>

#include "base/Jobs.h"
#include "base/Log.h"
#include "engine/PreparedData.h"
#include "engine/scenes/Blueprints.h"

namespace fs = std::filesystem;

namespace {

constexpr std::initializer_list<std::string_view> textEndings = {"",     ".txt", ".json",
                                                                 ".csv", ".xml", ".bytes"};

std::vector<std::string>& Folders() {
  static std::vector<std::string> folders;
  return folders;
}

using TemplateFiles = std::map<std::string, std::string, std::less<>>;  // by name
std::optional<TemplateFiles> templateFiles;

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
using SharedRecords = std::map<std::string, SharedRecord, std::less<>>;
SharedRecords& Known() {
  static SharedRecords known;
  return known;
}

Resources::AnyRecord ReadData(std::string_view path, const FieldTable& fields,
                              Resources::AnyRecord (*make)()) {
  const std::optional<std::string> json = Read(Resources::File(path, {".json"}));
  if (!json) return nullptr;
  Resources::AnyRecord record = make();
  if (ReadRecord(record.get(), fields, *json)) return record;
  LogError("the data in \"" + std::string(path) + "\" can't be read");
  return nullptr;
}

}  // namespace

void Resources::AddFolder(std::string_view folder) {
  Folders().emplace_back(folder);
  LookForNewTemplates();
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

// Workers take them too.
static std::mutex preparedMutex;
static std::map<std::string, std::string, std::less<>> preparedTexts;

std::optional<std::string> Resources::Text(std::string_view path) {
  std::unique_lock lock(preparedMutex);
  const auto prepared = preparedTexts.find(path);
  if (prepared != preparedTexts.end()) return std::move(preparedTexts.extract(prepared).mapped());
  lock.unlock();
  return Read(File(path, textEndings));
}

Request<Nothing> Resources::PrepareText(std::string_view path) {
  const Request<Nothing> request;
  const auto text = std::make_shared<std::optional<std::string>>();
  Jobs::Run([file = File(path, textEndings), text] { *text = Read(file); },
            [name = std::string(path), text, request] {
              if (*text) {
                const std::lock_guard lock(preparedMutex);
                preparedTexts.insert_or_assign(name, *std::move(*text));
              }
              request.Finish({});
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
  const auto found = Known().find(path);
  if (found != Known().end()) return found->second.fields == &fields ? found->second.record : nullptr;
  const AnyRecord record = ReadData(path, fields, make);
  if (record) Known().emplace(path, SharedRecord{record, &fields});
  return record;
}

Request<Nothing> Resources::PrepareData(std::string_view path, const FieldTable& fields,
                                        AnyRecord (*make)()) {
  const Request<Nothing> request;
  const auto record = std::make_shared<AnyRecord>();
  const auto read = [=, table = &fields, name = std::string(path)] {
    Guarded(name, [&] { *record = ReadData(name, *table, make); });
  };
  Jobs::Run(read, [=, table = &fields, name = std::string(path)] {
    // Somebody may have needed it earlier, and has it.
    if (*record) Known().emplace(name, SharedRecord{*record, table});
    request.Finish({});
  });
  return request;
}

// Most names that a scene file asks for are those of components, and no files. One look at the folders
// answers them all.
static const TemplateFiles& Templates() {
  if (templateFiles) return *templateFiles;
  templateFiles.emplace();
  std::error_code error;
  for (const std::string& folder : Folders()) {
    const std::string top = folder + "/templates/";
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(top, error)) {
      if (entry.path().extension() != ".xml") continue;
      const std::string name = fs::path(entry.path()).replace_extension().string().substr(top.size());
      templateFiles->emplace(name, entry.path().string());
      templateFiles->emplace(name.substr(name.find('/') + 1), entry.path().string());
    }
  }
  return *templateFiles;
}

std::string Resources::TemplateFile(std::string_view templatePath) {
  const auto found = Templates().find(templatePath);
  return found == Templates().end() ? std::string() : found->second;
}

std::vector<std::string> Resources::ListTemplates(std::string_view folder) {
  std::vector<std::string> paths;
  for (const auto& [name, file] : Templates()) {
    if (fs::path(name).parent_path() == folder) paths.push_back(name);
  }
  return paths;
}

void Resources::LookForNewTemplates() { templateFiles.reset(); }

Node& Resources::Instantiate(std::string_view path, Node& parent) {
  const std::shared_ptr<const Blueprint> blueprint = Blueprints::OfTemplate(path);
  if (!blueprint) throw std::runtime_error("there is no template \"" + std::string(path) + "\"");
  Node& node = blueprint->Build(parent);
  blueprint->Activate(node);
  return node;
}
