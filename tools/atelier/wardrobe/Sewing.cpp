#include "wardrobe/Sewing.h"

std::optional<Neck> NeckNamed(std::string_view name) {
  static const std::map<std::string_view, Neck> necks = {
      {"crew", Neck::Crew},
      {"scoop", Neck::Scoop},
      {"v", Neck::V},
      {"deepv", Neck::DeepV},
      {"square", Neck::Square},
      {"boat", Neck::Boat},
      {"high", Neck::High},
      {"heart", Neck::Heart},
      {"straight", Neck::Straight},
      {"sweetheart", Neck::Sweetheart},
      {"halter", Neck::Halter},
      {"oneshoulder", Neck::OneShoulder},
      {"cowl", Neck::Cowl},
      {"shirtneck", Neck::Shirt},
  };
  auto found = necks.find(name);
  return found == necks.end() ? std::nullopt : std::optional(found->second);
}

std::optional<Sleeve> SleeveNamed(std::string_view name) {
  static const std::map<std::string_view, Sleeve> sleeves = {
      {"cap", {.3, {4, 10, 12}}},
      {"short", {.62, {4, 7, 8}}},
      {"puff", {.42, {4, 20, 18}, 8, 4}},
      {"bigpuff", {.62, {6, 28, 32, 10}, 8, 6}},
      {"flutter", {.5, {4, 12, 26}, 0, 4}},
      {"elbow", {.95, {4, 7, 8}}},
      {"bellelbow", {1.02, {4, 7, 9, 34}, 0, 3}},
      {"threequarter", {1.3, {4, 6, 6}}},
      {"long", {1.92, {4, 6, 6, 5}}},
      {"loose", {1.92, {8, 13, 14, 15, 8}, 10}},
      {"bishop", {1.9, {6, 9, 12, 22, 8}, 10, 2}},
      {"balloon", {1.9, {8, 26, 24, 26, 6}, 10, 4}},
      {"mutton", {1.92, {8, 30, 22, 6, 4}, 0, 5}},
      {"bell", {1.88, {5, 7, 9, 30}}},
      {"trumpetsleeve", {1.95, {5, 6, 10, 48}, 0, 2}},
      {"lantern", {1.5, {5, 14, 26, 8}, 8, 4}},
  };
  auto found = sleeves.find(name);
  return found == sleeves.end() ? std::nullopt : std::optional(found->second);
}
