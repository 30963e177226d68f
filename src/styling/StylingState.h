#pragma once

#include <optional>
#include <set>
#include <string>
#include <vector>

#include "base/Event.h"
#include "core/data/GameTypes.h"
#include "wardrobe/ItemPriceConfig.h"

// What can lie over the styling screen, or take its place for a while.
enum class StylingPanel {
  Brief,
  Pause,
  Preview,
  BeforeAfterAlert,
  ItemLock,  // also the one for shoes
  HairLock,
  ColorStrip,
  CompanionView,
  UpcycledOutfit,
  SurpriseReward,
  Promotion,
  PackOffer,
  PlayAndEarn,
};

// What the player is doing on the styling screen. `InGameScript` stands on it; rules, reports and the
// screen's own parts read it here, and so need to know nothing of the screen.
class StylingState {
 public:
  // Null while the screen isn't open.
  static StylingState* Current() { return current_; }
  // False also while the screen isn't open.
  static bool Shows(StylingPanel panel) { return current_ && current_->shown_.contains(panel); }
  // Each panel tells it itself.
  static void SetShown(StylingPanel panel, bool shown);

  // ---- The level
  std::string EventType;  // its theme
  bool IsCompanionMode = false;
  // A companion stands beside the model. The screen sets it whenever it shows or hides one.
  bool isCompanionShown = false;
  // The brief is up for the first time.
  bool isShowingAtLevelStart = false;
  // The items that suit it: hot, perfect and relevant ones.
  const std::vector<std::string>& GetRecommended() const;
  const std::vector<std::string>& GetMustHave() const;
  const std::vector<std::string>& GetRelevant() const;
  // The relevant items that are to be had for waiting, for a video and for tickets.
  std::vector<std::string> m_relevantFree, m_relevantFreeForVideo, m_relevantFreeItemForTicket;

  // ---- What is open
  MyGame::Category currentCategory = MyGame::Category::None;
  bool IsMakeupOpen = false;
  bool event_notEnoughOpen = false;  // the lock panel says that the money isn't enough

  // ---- The item in hand. Every tap in the tray sets all of it
  std::string currentItem;    // "dress_12"
  std::string ItemType;       // "free", "locked", "hot", "perfect", "relevant_free"
  std::string PlacementName;  // of an accessory or jewel
  std::string currentRelevantFreeItem;
  std::optional<LockedItemCategory> lockedItemCategory;
  int VideoCount = 0;  // watched for it so far
  bool isItemLocked = false;
  // A locked item is worn, but only on trial.
  bool lockedItemApplied = false;

  // ---- The hair in hand
  std::string currentHairApplied;
  int selectedHairColorID = 0, selectedHairColourUnlockVideoCount = 0;

  // After every change of the look.
  static inline Event<bool, int> OnUpdateMandatoryItem;

 protected:
  StylingState() { current_ = this; }
  ~StylingState() {
    if (current_ == this) current_ = nullptr;
  }

 private:
  static inline StylingState* current_ = nullptr;
  std::set<StylingPanel> shown_;
};
