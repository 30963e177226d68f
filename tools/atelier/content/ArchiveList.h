#pragma once

#include <optional>
#include <string>

// Which of its shelf's packs (GameItem::pack) holds an item that has been published: games that are in use
// look for it there. The list archives.txt has a line for each archive:
//   BossLady dress a 101 104 107
std::optional<int> PublishedPackOf(const std::string& id);
void PublishArchives();
