#include "platform/Archive.h"

#include <algorithm>

#include <zip.h>

#include "platform/Files.h"

namespace {

// Far above what the game's own archives hold; what claims more is not one of them.
constexpr zip_uint64_t largestFile = 64 << 20, largestArchive = 512 << 20;
constexpr zip_int64_t mostFiles = 20'000;

using Opened = Result<std::shared_ptr<Archive>>;

std::string Reason(zip_error_t* error) {
  std::string reason = zip_error_strerror(error);
  zip_error_fini(error);
  return reason;
}

}  // namespace

Opened Archive::OpenFile(const std::string& path) {
  Files::WaitUntilWritten(path);
  int code = 0;
  const std::shared_ptr<Archive> archive(new Archive);
  archive->zip_ = zip_open(path.c_str(), ZIP_RDONLY | ZIP_CHECKCONS, &code);
  if (!archive->zip_) {
    zip_error_t error;
    zip_error_init_with_code(&error, code);
    return Opened::Failure(path + ": " + Reason(&error));
  }
  const std::string wrong = archive->ListNames();
  return wrong.empty() ? Opened(archive) : Opened::Failure(path + ": " + wrong);
}

Opened Archive::OpenBytes(std::string bytes) {
  const std::shared_ptr<Archive> archive(new Archive);
  archive->bytes_ = std::move(bytes);
  zip_error_t error;
  zip_error_init(&error);
  zip_source_t* source = zip_source_buffer_create(archive->bytes_.data(), archive->bytes_.size(), 0, &error);
  if (source) archive->zip_ = zip_open_from_source(source, ZIP_RDONLY | ZIP_CHECKCONS, &error);
  if (!archive->zip_) {
    if (source) zip_source_free(source);
    return Opened::Failure(Reason(&error));
  }
  const std::string wrong = archive->ListNames();
  return wrong.empty() ? Opened(archive) : Opened::Failure(wrong);
}

Archive::~Archive() {
  if (zip_) zip_discard(zip_);
}

// An empty text when all is well.
std::string Archive::ListNames() {
  const zip_int64_t count = zip_get_num_entries(zip_, 0);
  if (count > mostFiles) return "too many files";
  zip_uint64_t total = 0;
  for (zip_int64_t i = 0; i < count; ++i) {
    zip_stat_t about;
    const bool known = zip_stat_index(zip_, static_cast<zip_uint64_t>(i), 0, &about) == 0 &&
                       (about.valid & ZIP_STAT_NAME) && (about.valid & ZIP_STAT_SIZE);
    if (!known) return "a damaged list of files";
    total += std::min(about.size, largestArchive + 1);
    if (about.size > largestFile || total > largestArchive) return std::string(about.name) + " is too large";
    if (!std::string_view(about.name).ends_with('/')) names_.emplace_back(about.name);
  }
  // Even no bytes at all are taken for an archive.
  return names_.empty() ? "it is empty" : "";
}

Result<std::string> Archive::Read(std::string_view name) const {
  const std::string fileName{name};
  std::lock_guard lock(mutex_);
  zip_stat_t about;
  zip_file_t* file =
      zip_stat(zip_, fileName.c_str(), 0, &about) == 0 ? zip_fopen_index(zip_, about.index, 0) : nullptr;
  if (!file) return Result<std::string>::Failure(fileName + ": " + zip_strerror(zip_));
  // One byte more than announced: the end must be reached for the checksum to be compared.
  std::string bytes(about.size + 1, '\0');
  const zip_int64_t read = zip_fread(file, bytes.data(), bytes.size());
  const zip_int64_t after = read < 0 ? read : zip_fread(file, &bytes.back(), 1);
  zip_fclose(file);
  if (after != 0 || static_cast<zip_uint64_t>(read) != about.size)
    return Result<std::string>::Failure(fileName + " is damaged");
  bytes.pop_back();
  return bytes;
}

std::string Archive::FindDamage() const {
  for (const std::string& name : names_)
    if (const Result<std::string> bytes = Read(name); !bytes) return bytes.error();
  return {};
}
