#include "packing/ZipFile.h"

#include <stdexcept>

#include <zip.h>

namespace {

void Require(bool isDone, zip_t* zip) {
  if (!isDone) throw std::runtime_error(std::string("an archive can't be written: ") + zip_strerror(zip));
}

void Add(zip_t* zip, const PackedFile& file) {
  constexpr time_t firstDay = 1'000'000'000;
  zip_source_t* source = zip_source_buffer(zip, file.bytes.data(), file.bytes.size(), 0);
  Require(source, zip);
  const zip_int64_t index = zip_file_add(zip, file.name.c_str(), source, ZIP_FL_ENC_UTF_8);
  Require(index >= 0, zip);
  const auto place = static_cast<zip_uint64_t>(index);
  Require(zip_set_file_compression(zip, place, ZIP_CM_STORE, 0) == 0, zip);
  Require(zip_file_set_mtime(zip, place, firstDay, 0) == 0, zip);
}

}  // namespace

std::string Zipped(const std::vector<PackedFile>& files) {
  zip_source_t* memory = zip_source_buffer_create(nullptr, 0, 0, nullptr);
  zip_t* zip = zip_open_from_source(memory, ZIP_TRUNCATE, nullptr);
  if (!zip) throw std::runtime_error("an archive can't be begun");
  zip_source_keep(memory);
  for (const PackedFile& file : files) Add(zip, file);
  Require(zip_close(zip) == 0, zip);

  std::string bytes;
  zip_stat_t about;
  zip_source_stat(memory, &about);
  bytes.resize(about.size);
  zip_source_open(memory);
  zip_source_read(memory, bytes.data(), bytes.size());
  zip_source_close(memory);
  zip_source_free(memory);
  return bytes;
}
