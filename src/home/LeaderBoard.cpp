#include "home/LeaderBoard.h"

#include <pugixml.hpp>

#include "base/Text.h"

std::vector<LeaderBoard::Entry> LeaderBoard::Parse(std::string_view xml) {
  pugi::xml_document document;
  if (!document.load_buffer(xml.data(), xml.size())) return {};
  std::vector<Entry> entries;
  for (const pugi::xpath_node& event : document.select_nodes("//event")) {
    Entry& entry = entries.emplace_back();
    for (const pugi::xml_node& child : event.node().children())
      entry.children.emplace_back(Trim(child.text().get()));
  }
  return entries;
}
