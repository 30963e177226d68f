#pragma once

#include <cstdint>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

// The names of an `enum class`, taken from the code itself: nothing has to be listed twice. Values from -1 to
// 253 have one.
class EnumNames {
 public:
  template <class E>
  static const EnumNames& Of() {
    static_assert(!IsNamed<E, static_cast<E>(least + count - 1)>(),
                  "there is no room for the names of later values");
    static const EnumNames names(Listed<E>(std::make_integer_sequence<int, count>{}));
    return names;
  }

  // Empty: no value has this number.
  std::string_view Name(int64_t value) const;
  // In any case of letters.
  bool Find(std::string_view name, int64_t& value) const;
  const std::vector<std::string_view>& all() const { return names_; }  // from -1 on, with empty ones between

 private:
  static constexpr int least = -1, count = 256;

  explicit EnumNames(std::string_view listed);

  template <class E, E value>
  static constexpr bool IsNamed() {
    return std::string_view(__PRETTY_FUNCTION__).find("value = (") ==
           std::string_view::npos;  // "value = (Ease)254"
  }
  template <class E, E... values>
  static std::string_view Signature() {
    return __PRETTY_FUNCTION__;  // "… [E = Ease, values = <(Ease)-1, Ease::Unset, Ease::Linear, …>]"
  }
  template <class E, int... i>
  static std::string_view Listed(std::integer_sequence<int, i...>) {
    if constexpr (std::is_convertible_v<E, int>)
      return {};
    else
      return Signature<E, static_cast<E>(i + least)...>();
  }

  std::vector<std::string_view> names_;
};

template <class E>
std::string_view NameOf(E value) {
  return EnumNames::Of<E>().Name(static_cast<int64_t>(value));
}
