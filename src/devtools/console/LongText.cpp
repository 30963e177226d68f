/*
 * Splits long texts at two levels: into pieces counted in characters, for callers, and into rows
 * of up to twelve lines, for scrolling.
 */
#include "devtools/console/LongText.h"

#include <algorithm>

#include "base/Text.h"
#include "devtools/Rows.h"
#include "engine/ComponentKind.h"
#include "engine/ui/Layout.h"

namespace ZelqPlugin::DevConsole {

static const ComponentType<LongText> type;

std::vector<std::string> CutIntoPieces(std::string_view text, size_t characters) {
  std::vector<std::string> pieces;
  size_t count = 0;
  for (const char byte : text) {
    // In UTF-8 a byte 10xxxxxx continues a character and must not start a piece, except as the
    // very first byte, when there is no piece to add to. "abcde" by 2 gives "ab", "cd", "e"; an
    // empty text gives no pieces.
    const bool beginsCharacter = (byte & 0xc0) != 0x80 || pieces.empty();
    if (beginsCharacter && count++ % std::max<size_t>(characters, 1) == 0) pieces.emplace_back();
    pieces.back() += byte;
  }
  return pieces;
}

void LongText::SetText(std::string_view text) {
  Rows::Clear(*block);
  block->parent()->SetAnchoredPosition({});
  Append(text);
}

void LongText::Append(std::string_view text) {
  constexpr std::ptrdiff_t linesInBlock = 12;
  if (text.empty()) return;
  const std::vector<std::string> lines = Split(text, "\n");
  // 30 lines make rows of 12, 12 and 6.
  for (auto first = lines.begin(); first != lines.end();) {
    const auto end = first + std::min(linesInBlock, lines.end() - first);
    Rows::Add(*block).Get<Text>()->SetText(Join({first, end}, "\n"));
    first = end;
  }
}

void LongText::ShowEnd() {
  if (!node().active()) return;
  // The comparison below needs the height of the content with the newest rows in it.
  Layouts::Rebuild(node());
  auto& view = *block->GetAbove<ScrollView>();
  if (view.content->size().y > view.node().size().y) view.SetVerticalPosition(0);
}

}  // namespace ZelqPlugin::DevConsole
