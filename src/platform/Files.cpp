#include "platform/Files.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <map>
#include <memory>
#include <mutex>
#include <set>

#include <fcntl.h>
#include <sys/file.h>
#include <sys/statvfs.h>
#include <unistd.h>

#include "base/AppSettings.h"
#include "base/Jobs.h"
#include "base/Log.h"
#include "base/Text.h"
#include "platform/SavedTogether.h"

namespace fs = std::filesystem;

namespace {

Folder data, outside, packed;

// A file being written carries this mark until it is whole.
constexpr char unfinished = '~';
constexpr size_t longestPart = 200;

// What WriteLater has not come to yet, by its path and in the order given. Null: its bytes aren't made yet.
using Bytes = std::shared_ptr<const std::string>;
std::mutex laterMutex;
std::multimap<std::string, Bytes> later;

bool IsStillToWrite(const std::string& path) {
  std::lock_guard lock(laterMutex);
  return std::ranges::any_of(
      later, [&](const auto& each) { return each.first == path || each.first.starts_with(path + "/"); });
}

// Who asks for a file on its way to the disk needn't wait for the disk.
bool IsOnItsWay(const std::string& path) {
  std::lock_guard lock(laterMutex);
  return !path.empty() && later.contains(path);
}

Bytes BytesOnTheirWay(const std::string& path) {
  std::lock_guard lock(laterMutex);
  const auto [first, last] = later.equal_range(path);
  return path.empty() || first == last ? nullptr : std::prev(last)->second;
}

// The names of those that will lie directly in a folder.
std::set<std::string> NamesOnTheirWay(const std::string& folder) {
  std::set<std::string> names;
  std::lock_guard lock(laterMutex);
  for (const auto& [path, bytes] : later) {
    const size_t slash = path.rfind('/');
    if (slash != path.npos && path.compare(0, slash, folder) == 0) names.insert(path.substr(slash + 1));
  }
  return names;
}

bool IsPlainPart(std::string_view part) {
  const bool printable = std::ranges::none_of(part, [](char c) { return (c >= 0 && c < ' ') || c == 127; });
  return !part.empty() && part != "." && part != ".." && part.size() <= longestPart && printable &&
         part.find('\\') == part.npos;
}

bool Fits(size_t bytes) {
  const double room = AppSettings::Number("disk.free", -1);
  return room < 0 || static_cast<double>(bytes) < room * 1e6;
}

bool WriteAll(int file, std::string_view bytes) {
  while (!bytes.empty()) {
    const ssize_t written = write(file, bytes.data(), bytes.size());
    if (written < 0 && errno == EINTR) continue;
    if (written <= 0) return false;
    bytes.remove_prefix(static_cast<size_t>(written));
  }
  return true;
}

// The name of a file lasts only once its folder is on the disk too.
void SyncFolder(const fs::path& folder) {
  const int file = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  if (file < 0) return;
  fsync(file);
  close(file);
}

constexpr std::string_view ownFilesList = "own-files.txt";
std::mutex ownMutex;
std::set<std::string> ownFiles;  // what the game has put directly into the data folder, in any run

void NoteAsOwn(const std::string& path) {
  if (outside.path().empty() || !path.starts_with(data.path() + "/") ||
      path.starts_with(outside.path() + "/"))
    return;
  const size_t from = data.path().size() + 1;
  const std::string name = path.substr(from, path.find('/', from) - from);
  std::lock_guard lock(ownMutex);
  if (ownFiles.insert(name).second)
    std::ofstream(outside.PathOf(ownFilesList), std::ios::app) << name << '\n';
}

// The new content, whole and on the disk, beside the old.
bool Prepare(const std::string& path, std::string_view bytes) {
  if (path.empty()) return false;
  NoteAsOwn(path);
  std::error_code ignored;
  fs::create_directories(fs::path(path).parent_path(), ignored);

  const std::string beside = path + unfinished;
  const int file = open(beside.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
  bool written = file >= 0 && Fits(bytes.size()) && WriteAll(file, bytes) && fsync(file) == 0;
  if (file >= 0) written = close(file) == 0 && written;
  if (written) return true;
  LogWarning("could not write " + path);
  unlink(beside.c_str());
  return false;
}

// The new content takes the old one's place.
bool Settle(const std::string& path) {
  const std::string beside = path + unfinished;
  if (rename(beside.c_str(), path.c_str()) == 0) return SyncFolder(fs::path(path).parent_path()), true;
  LogWarning("could not write " + path);
  unlink(beside.c_str());
  return false;
}

bool Replace(const std::string& path, std::string_view bytes) { return Prepare(path, bytes) && Settle(path); }

// While this list is there, all that it names is whole and on its way to its place.
constexpr std::string_view settlingList = "settling.txt";

bool SettleAll(const std::vector<std::string>& names) {
  bool settled = true;
  std::error_code ignored;
  for (const std::string& name : names) {
    const std::string path = data.PathOf(name);
    if (!path.empty() && fs::exists(path + unfinished, ignored)) settled = Settle(path) && settled;
  }
  unlink(data.PathOf(settlingList).c_str());
  SyncFolder(data.path());
  return settled;
}

bool ReplaceAll(const std::vector<FileToSave>& files) {
  if (files.size() == 1) return Replace(data.PathOf(files.front().name), files.front().make());
  std::vector<std::string> names;
  names.reserve(files.size());
  for (const FileToSave& file : files) names.push_back(file.name);
  const auto prepare = [](const FileToSave& file) { return Prepare(data.PathOf(file.name), file.make()); };
  if (std::ranges::all_of(files, prepare) && Replace(data.PathOf(settlingList), Join(names, "\n")))
    return SettleAll(names);
  for (const std::string& name : names)
    if (const std::string path = data.PathOf(name); !path.empty()) unlink((path + unfinished).c_str());
  return false;
}

void WriteInOrder(const std::vector<std::string>& paths, const Bytes& bytes, std::function<bool()> write,
                  std::function<void(bool)> then) {
  const auto written = std::make_shared<bool>(false);
  {
    std::lock_guard lock(laterMutex);
    for (const std::string& path : paths) later.emplace(path, bytes);
  }
  Jobs::RunInOrder(
      [paths, write = std::move(write), written] {
        *written = write();
        std::lock_guard lock(laterMutex);
        for (const std::string& path : paths) later.erase(later.lower_bound(path));
      },
      [written, then = std::move(then)] {
        if (then) then(*written);
      });
}

}  // namespace

bool Files::IsPlainName(std::string_view name) { return std::ranges::all_of(Split(name, "/"), IsPlainPart); }

std::string Folder::PathOf(std::string_view name) const {
  if (path_.empty()) return {};
  if (name.starts_with(path_ + "/")) name.remove_prefix(path_.size());
  if (name.starts_with('/')) name.remove_prefix(1);
  return Files::IsPlainName(name) ? path_ + "/" + std::string(name) : std::string();
}

std::string Folder::SettledPathOf(std::string_view name) const {
  std::string path = PathOf(name);
  Files::WaitUntilWritten(path);
  return path;
}

bool Folder::Has(std::string_view name) const {
  if (IsOnItsWay(PathOf(name))) return true;
  const std::string path = SettledPathOf(name);
  std::error_code ignored;
  return !path.empty() && fs::exists(path, ignored);
}

bool Folder::HasFile(std::string_view name) const {
  if (IsOnItsWay(PathOf(name))) return true;
  std::error_code ignored;
  return fs::is_regular_file(SettledPathOf(name), ignored);
}

size_t Folder::SizeOf(std::string_view name) const {
  if (const Bytes bytes = BytesOnTheirWay(PathOf(name))) return bytes->size();
  std::error_code error;
  const auto size = fs::file_size(SettledPathOf(name), error);
  return error ? 0 : size;
}

std::optional<std::string> Folder::Read(std::string_view name) const {
  if (const Bytes bytes = BytesOnTheirWay(PathOf(name))) return *bytes;
  const std::string path = SettledPathOf(name);
  std::error_code error;
  if (path.empty() || !fs::is_regular_file(path, error)) return {};
  std::ifstream file(path, std::ios::binary);
  std::string bytes(fs::file_size(path, error), '\0');
  if (error || !file.read(bytes.data(), static_cast<std::streamsize>(bytes.size()))) return {};
  return bytes;
}

std::vector<std::string> Folder::List(std::string_view below, std::string_view ending) const {
  const std::string folder = below.empty() ? path_ : PathOf(below);
  // First these: what arrives meanwhile is in the folder by then.
  std::set<std::string> names = NamesOnTheirWay(folder);
  std::error_code error;
  for (fs::directory_iterator entry(folder, error), end; !error && entry != end; entry.increment(error)) {
    const std::string name = entry->path().filename();
    if (entry->is_regular_file(error) && !name.ends_with(unfinished)) names.insert(name);
  }
  std::erase_if(names, [&](const std::string& name) { return !name.ends_with(ending); });
  return {names.begin(), names.end()};
}

bool Folder::Write(std::string_view name, std::string_view bytes) const {
  return Replace(SettledPathOf(name), bytes);
}

void Folder::WriteLater(std::string_view name, std::string bytes, std::function<void(bool)> then) const {
  const std::string path = PathOf(name);
  const auto shared = std::make_shared<const std::string>(std::move(bytes));
  WriteInOrder(
      {path}, shared, [path, shared] { return Replace(path, *shared); }, std::move(then));
}

void Folder::WriteLater(std::string_view name, std::function<std::string()> make,
                        std::function<void(bool)> then) const {
  const std::string path = PathOf(name);
  WriteInOrder(
      {path}, nullptr, [path, make = std::move(make)] { return Replace(path, make()); }, std::move(then));
}

void Files::WriteTogether(std::vector<FileToSave> files, std::function<void(bool)> then) {
  std::vector<std::string> paths;
  paths.reserve(files.size());
  for (const FileToSave& file : files) paths.push_back(data.PathOf(file.name));
  WriteInOrder(
      paths, nullptr, [files = std::move(files)] { return ReplaceAll(files); }, std::move(then));
}

bool Folder::Append(std::string_view name, std::string_view text) const {
  const std::string path = SettledPathOf(name);
  if (path.empty() || !Fits(text.size())) return false;
  NoteAsOwn(path);
  std::error_code ignored;
  fs::create_directories(fs::path(path).parent_path(), ignored);
  std::ofstream file(path, std::ios::binary | std::ios::app);
  return static_cast<bool>(file.write(text.data(), static_cast<std::streamsize>(text.size())).flush());
}

bool Folder::Delete(std::string_view name) const {
  const std::string path = SettledPathOf(name);
  return !path.empty() && (unlink(path.c_str()) == 0 || errno == ENOENT);
}

bool Folder::DeleteAll(std::string_view name) const {
  const std::string path = SettledPathOf(name);
  if (path.empty()) return false;
  std::error_code error;
  fs::remove_all(path, error);
  return !error;
}

bool Folder::Rename(std::string_view name, std::string_view newName) const {
  const std::string from = SettledPathOf(name), to = SettledPathOf(newName);
  if (from.empty() || to.empty()) return false;
  NoteAsOwn(to);
  std::error_code error;
  fs::rename(from, to, error);
  return !error;
}

void Folder::SetAside(std::string_view name) const {
  LogWarning(std::string(name) + " is damaged and was set aside");
  Rename(name, std::string(name) + ".damaged");
}

void Files::Use(const Places& places) {
  const auto open = [](const std::string& path) {
    if (path.empty()) return Folder();
    std::error_code error;
    fs::create_directories(path, error);
    const fs::path full = fs::canonical(path, error);
    if (error) LogError("cannot use the folder " + path + ": " + error.message());
    return Folder(error ? path : full.string());
  };
  data = open(places.data);
  outside = open(places.outside);
  packed = open(places.packed);
  // The game ended while these were on their way.
  if (const auto names = data.Read(settlingList)) SettleAll(Split(*names, "\n"));
  const std::vector<std::string> names = Split(outside.Read(ownFilesList).value_or(""), "\n");
  std::lock_guard lock(ownMutex);
  ownFiles = {names.begin(), names.end()};
}

bool Files::Claim(const std::string& folder) {
  std::error_code ignored;
  fs::create_directories(folder, ignored);
  // Stays open, as the lock lasts as long. Where the system knows no locks, the game runs without one.
  const int held = open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  if (held < 0 || flock(held, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return true;
  close(held);
  return false;
}

void Files::RemoveOwnData() {
  Jobs::FinishOrdered();
  std::lock_guard lock(ownMutex);
  for (const std::string& name : ownFiles) data.DeleteAll(name);
}

const Folder& Files::Data() { return data; }
const Folder& Files::Outside() { return outside; }
const Folder& Files::Packed() { return packed; }

void Files::WaitUntilWritten(const std::string& path) {
  if (IsStillToWrite(path)) Jobs::FinishOrdered();
}

int Files::FreeMegabytes() {
  struct statvfs disk {};
  const bool known = !data.path().empty() && statvfs(data.path().c_str(), &disk) == 0;
  const double room =
      known ? static_cast<double>(disk.f_bavail) * static_cast<double>(disk.f_frsize) / 1e6 : 0;
  return static_cast<int>(std::min(AppSettings::Number("disk.free", room), 2e9));
}
