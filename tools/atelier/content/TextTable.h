#pragma once

#include <filesystem>
#include <set>
#include <string>
#include <vector>

// A table of texts. The game wants a text in every language: what isn't translated is in English.
class TextTable {
 public:
  using Fields = std::vector<std::string>;  // as they stand in a file, in their quotes

  // The first row names the languages.
  static std::vector<Fields> RowsOf(const std::filesystem::path& file);
  static std::string Quoted(const std::string& text);

  void SetLanguages(const Fields& head);
  void AddFile(const std::filesystem::path& file);
  void Add(Fields fields);

  // "KEY" is the first.
  const Fields& head() const { return head_; }
  const std::string& Csv() const { return csv_; }

 private:
  void Write(const Fields& fields);

  std::string csv_;
  Fields head_;
  std::set<std::string> keys_;
};
