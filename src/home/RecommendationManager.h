#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "base/Event.h"
#include "base/Fields.h"
#include "engine/Geometry.h"

enum class POPUPTYPE { FTUE, RECOMMENDATION };
enum class MODEOPTION { SpecialEvents, SpecialChallenge, Voting, VotingEvent, MiniGame, AlsoPlay, IAP };
enum class REDIRECTION { ModeSelect, LevelSelect, GamePlay };

namespace Zelq {

// One thing to try.
struct RecommendationList {
  POPUPTYPE PopupType = POPUPTYPE::FTUE;
  MODEOPTION ModeOption = MODEOPTION::SpecialEvents;
  REDIRECTION Redirection = REDIRECTION::ModeSelect;
  // The place of an event or challenge in its set; for all else the index of its banner.
  int Sequence = 0;
  FIELDS(PopupType, ModeOption, Redirection, Sequence)

  bool IsOfASet() const {
    return ModeOption == MODEOPTION::SpecialEvents || ModeOption == MODEOPTION::SpecialChallenge;
  }
};

// What one popup shows, from the top.
struct RecommendationSet {
  std::vector<Zelq::RecommendationList> RecommendationList;
  FIELDS(RecommendationList)
};

// The banner of an entry that is no event or challenge.
struct DataRequiredPerMode {
  int index = 0;
  std::string bannerTextKey, bannerColor, iapName, bannerImage;
  Vec2 bannerPosition;
  // As the reports call it. It also says which small game opens; "promo" is the second of the other games.
  std::string buttonName;
  MODEOPTION modeOption = MODEOPTION::Voting;
  FIELDS(index, bannerTextKey, bannerColor, iapName, bannerImage, bannerPosition, buttonName, modeOption)
};

struct RecommendationCollection {
  std::vector<RecommendationSet> Recommendationset;
  std::vector<DataRequiredPerMode> GetOtherRecommedationData;
  FIELDS(Recommendationset, GetOtherRecommedationData)
};

// Says what the home screen recommends: set 0 once ever, then the others in turn. The makers may publish
// other sets; the banners are always the app's own.
class RecommendationManager {
 public:
  // The popup has gone, and the player is still at home.
  static inline Event<> OnClose;

  static void OnRemoteConfigLoaded();
  // A text that is no list of sets changes nothing.
  static void UpdateRecommendationData(std::string_view text);

  // When there is none to be had, the last one of this run; empty without that.
  static RecommendationSet GetCurrentRecommendation(bool isFTUE);
  // Null: there is none.
  static const DataRequiredPerMode* GetDataPerMode(MODEOPTION modeOption, int index);
};

}  // namespace Zelq
