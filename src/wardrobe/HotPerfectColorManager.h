#pragma once

#include <string>
#include <string_view>

#include "engine/Component.h"

// The colours of the small tags on items that the level calls hot or perfect.
struct HotPerfectColorConfig {
  struct RemoteHPData {
    std::string perfect_tag_color = "#FC202D", perfect_tag_font_color = "#FFFFFF";
    std::string hot_tag_color = "#FC202D", hot_tag_font_color = "#FFFFFF";
    FIELDS(perfect_tag_color, perfect_tag_font_color, hot_tag_color, hot_tag_font_color)
  };
  RemoteHPData remoteHPData;
  FIELDS(remoteHPData)

  // What is missing has its default colour. A text that is no JSON changes nothing.
  void FromJson(std::string_view json);
};

namespace Zelq {

// Belongs to the styling screen, and knows these colours for its tray. The makers can change them from afar.
class HotPerfectColorManager final : public Component {
 public:
  static Ref<HotPerfectColorManager> Instance;

  void InitilizeRemote();

  static Color GetHotImageColor();
  static Color GetPerfectImageColor();
  static Color GetHotFontColor();
  static Color GetPerfectFontColor();

 protected:
  void OnCreate() override;

 private:
  void OnRemoteConfigLoaded();
};

}  // namespace Zelq
