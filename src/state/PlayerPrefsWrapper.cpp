#include "state/PlayerPrefsWrapper.h"

#include "base/Text.h"
#include "platform/Preferences.h"
#include "state/facades/Values.h"

void PlayerPrefsWrapper::SetInt(std::string_view key, int value) { Preferences::SetText(key, ToText(value)); }

int PlayerPrefsWrapper::GetInt(std::string_view key, int defaultValue) {
  return Preferences::Has(key) ? Values::TryParseToInt(Preferences::Text(key)) : defaultValue;
}
