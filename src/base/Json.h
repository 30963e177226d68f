#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

// A tree of JSON values whose shape is not known beforehand. What is absent, or of another kind than asked
// for, reads as nothing: look-ups can be chained without a test at each step. Known shapes are records: see
// Fields.h.
class Json {
 public:
  using Items = std::vector<Json>;
  using Members = std::vector<std::pair<std::string, Json>>;

  Json() = default;
  Json(bool truth) : value_(truth) {}
  Json(int number) : value_(int64_t{number}) {}
  Json(int64_t number) : value_(number) {}
  Json(double number) : value_(number) {}
  Json(std::string text) : value_(std::move(text)) {}
  Json(std::string_view text) : value_(std::string(text)) {}
  Json(const char* text) : value_(std::string(text)) {}
  Json(Items items) : value_(std::move(items)) {}
  Json(Members members) : value_(std::move(members)) {}

  // Nothing, when the text is no JSON.
  static Json Parse(std::string_view text);

  explicit operator bool() const { return value_.index() != 0; }
  bool IsText() const { return Is<std::string>(); }
  // A number written without a fraction.
  bool IsWhole() const { return Is<int64_t>(); }
  bool IsNumber() const { return IsWhole() || Is<double>(); }
  bool IsList() const { return Is<Items>(); }
  bool IsObject() const { return Is<Members>(); }

  std::string Text(std::string_view otherwise = "") const;
  int64_t Whole(int64_t otherwise = 0) const;
  double Number(double otherwise = 0) const;
  bool Flag(bool otherwise = false) const;
  // As makers write a switch: 1 or true.
  bool IsOn() const { return Flag() || Whole() == 1; }

  const Items& items() const&;
  const Members& members() const&;
  // A tree that nobody keeps hands them over, so that they can be gone through.
  Items items() && { return items(); }
  Members members() && { return members(); }
  const Json& operator[](std::string_view key) const;
  const Json& operator[](size_t index) const;
  // Looks each key of "a/b/c" up in what the one before it gave.
  const Json& At(std::string_view path) const;

  // Turn this value into an object or a list when it is none yet.
  void Set(std::string_view key, Json value);
  void Add(Json item);

  // Members keep their order. With indentation it is for people to read.
  std::string Write(bool indented = false) const;

 private:
  template <class T>
  bool Is() const {
    return std::holds_alternative<T>(value_);
  }
  void WriteTo(std::string& text, int depth) const;

  std::variant<std::monostate, bool, int64_t, double, std::string, Items, Members> value_;
};
