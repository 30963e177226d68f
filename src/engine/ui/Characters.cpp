#include "engine/ui/Characters.h"

#include <glib.h>

bool Characters::IsMarkOrPictograph(char32_t character) {
  const GUnicodeType kind = g_unichar_type(character);
  return kind == G_UNICODE_NON_SPACING_MARK || kind == G_UNICODE_MODIFIER_SYMBOL ||
         kind == G_UNICODE_OTHER_SYMBOL;
}
