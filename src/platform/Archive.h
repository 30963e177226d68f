#pragma once

#include <memory>
#include <mutex>
#include <string>
#include <string_view>
#include <vector>

#include "base/Result.h"

struct zip;

// A packed content archive: pictures and other files by name. It may be read from several threads.
class Archive {
 public:
  static Result<std::shared_ptr<Archive>> OpenFile(const std::string& path);
  static Result<std::shared_ptr<Archive>> OpenBytes(std::string bytes);
  ~Archive();
  Archive(const Archive&) = delete;
  Archive& operator=(const Archive&) = delete;

  // In the archive's order, folders left out.
  const std::vector<std::string>& names() const { return names_; }
  Result<std::string> Read(std::string_view name) const;
  // Reads every file against its checksum. An empty text when all is well.
  std::string FindDamage() const;

 private:
  Archive() = default;
  std::string ListNames();

  std::string bytes_;
  zip* zip_ = nullptr;
  std::vector<std::string> names_;
  mutable std::mutex mutex_;
};
