#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/Component.h"
#include "engine/References.h"
#include "engine/ui/ScrollView.h"

namespace ZelqPlugin::DevConsole {

// So many characters each, however many bytes they take; the last has the rest.
std::vector<std::string> CutIntoPieces(std::string_view text, size_t characters);

// A text of any length that scrolls. It is set in blocks of a few lines, of which only those in view are
// drawn.
class LongText final : public Component {
 public:
  Ref<Node> block;
  FIELDS(block)

  void SetText(std::string_view text);
  // From a new line on.
  void Append(std::string_view text);
  void ShowEnd();
};

}  // namespace ZelqPlugin::DevConsole
