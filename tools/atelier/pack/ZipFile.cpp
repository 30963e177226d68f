#include "pack/ZipFile.h"

#include <fstream>
#include <stdexcept>

#include <zip.h>
#include <zlib.h>

uint32_t WriteZip(const std::filesystem::path& path, const std::vector<PackedFile>& files) {
  constexpr time_t always = 1'600'000'000;
  int error = 0;
  zip_t* archive = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, &error);
  if (!archive) throw std::runtime_error(path.string() + " can't be written: error " + std::to_string(error));
  for (const PackedFile& file : files) {
    zip_source_t* source = zip_source_buffer(archive, file.bytes.data(), file.bytes.size(), 0);
    zip_int64_t index = zip_file_add(archive, file.name.c_str(), source, ZIP_FL_ENC_UTF_8);
    if (index < 0) {
      zip_source_free(source);
      zip_discard(archive);
      throw std::runtime_error(path.string() + ": " + file.name + " can't be added");
    }
    zip_set_file_compression(archive, index, ZIP_CM_STORE, 0);
    zip_file_set_mtime(archive, index, always, 0);
  }
  if (zip_close(archive) != 0) {
    std::string reason = zip_strerror(archive);
    zip_discard(archive);
    throw std::runtime_error(path.string() + ": " + reason);
  }

  std::ifstream written(path, std::ios::binary);
  std::string bytes((std::istreambuf_iterator<char>(written)), {});
  return crc32(0, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size());
}
