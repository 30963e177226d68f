/*
 * Sorts characters by GLib's Unicode categories, and walks UTF-8 text one character at a time to
 * reduce it to its form.
 */
#include "engine/ui/Characters.h"

#include <glib.h>

bool Characters::IsMarkOrPictograph(char32_t character) {
  const GUnicodeType kind = g_unichar_type(character);
  return kind == G_UNICODE_NON_SPACING_MARK || kind == G_UNICODE_MODIFIER_SYMBOL ||
         kind == G_UNICODE_OTHER_SYMBOL;
}

std::string Characters::FormOf(std::string_view text) {
  std::string form;
  while (!text.empty()) {
    const gunichar character = g_utf8_get_char_validated(text.data(), static_cast<gssize>(text.size()));
    // Broken or cut-off UTF-8 yields (gunichar)-1 or -2, both above 0x10FFFF. Then a single byte
    // is copied as it is, so the loop still moves on.
    const bool isWhole = character <= 0x10FFFF;
    const size_t length = isWhole ? static_cast<size_t>(g_unichar_to_utf8(character, nullptr)) : 1;
    const GUnicodeType kind = isWhole ? g_unichar_type(character) : G_UNICODE_UNASSIGNED;
    if (kind == G_UNICODE_DECIMAL_NUMBER || kind == G_UNICODE_LETTER_NUMBER || kind == G_UNICODE_OTHER_NUMBER)
      form += '0';
    else if (kind != G_UNICODE_FORMAT)
      form += text.substr(0, length);
    text.remove_prefix(length);
  }
  return form;
}
