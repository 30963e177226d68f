#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/References.h"
#include "levels/EventInfo.h"
#include "wardrobe/model/FigureSlot.h"
#include "wardrobe/model/HairColorConfiguration.h"

// The dressed figure, the player's or the opponent's. It shows what a look holds: the look decides what is
// worn, and the figure works out from that what shows of hair, underwear and the model's own things.
class CharacterModel : public Component {
 public:
  using Slot = Ref<FigureSlot>;
  using Category = MyGame::Category;

  static constexpr float feet = -7.35f;  // where it stands, in its own units

  std::string modelId;
  bool IsPlayer = true;
  Vec3 modelPosition;
  float scaleIphoneX = 1, scaleIphone = 1, scaleIpad = 0.9f;

  Ref<Node> whole;  // all that follows

  // ---- What the model wears by itself
  Slot defaultShoe, defaultHair, defaultEyes, defaultLips, undergarmentTop, undergarmentBottom;
  Maybe<FigureSlot> defaultWheelchair;
  // ---- Items
  Slot dress, top, pant, swimSuit, shoes, bag, prop, eyes, lips, hair, face, body, addons, crown, wheelchair,
      blush, silhouette;
  Slot acc_body, acc_head, acc_wings, acc_headwings, acc_headneck, acc_face, acc_eyes, acc_neck, acc_hand,
      acc_waist, acc_legs, acc_righthand, acc_lefthand, acc_brooch, acc_tattoos, acc_headhand, acc_handleg,
      acc_turban, acc_knee;
  Slot jewl_neck, jewl_ears, jewl_lefthand, jewl_righthand, jewl_rightfinger, jewl_lefttfinger, jewl_finger,
      jewl_neckear, jewl_piercing;
  // ---- What some events put into the model's hands
  Maybe<FigureSlot> prop_Mic, prop_Trophy, prop_Flag, prop_Helmet, prop_FaceMic, prop_Joystick,
      prop_PuppetStrings, prop_Telescope, prop_brush;

  FIELDS(modelId, IsPlayer, modelPosition, scaleIphoneX, scaleIphone, scaleIpad, whole, defaultShoe,
         defaultHair, defaultEyes, defaultLips, undergarmentTop, undergarmentBottom, defaultWheelchair, dress,
         top, pant, swimSuit, shoes, bag, prop, eyes, lips, hair, face, body, addons, crown, wheelchair,
         blush, silhouette, acc_body, acc_head, acc_wings, acc_headwings, acc_headneck, acc_face, acc_eyes,
         acc_neck, acc_hand, acc_waist, acc_legs, acc_righthand, acc_lefthand, acc_brooch, acc_tattoos,
         acc_headhand, acc_handleg, acc_turban, acc_knee, jewl_neck, jewl_ears, jewl_lefthand, jewl_righthand,
         jewl_rightfinger, jewl_lefttfinger, jewl_finger, jewl_neckear, jewl_piercing, prop_Mic, prop_Trophy,
         prop_Flag, prop_Helmet, prop_FaceMic, prop_Joystick, prop_PuppetStrings, prop_Telescope, prop_brush)

  // The figure as the game has it: "All_Character/Prefab/Player/" and the model's name, or "…/Opponent/".
  static CharacterModel& SetCharacterDressCoords(std::string_view model, bool isPlayer, Node& parent);

  // ---- Looks
  // Shows the whole look; to be called after every tap. An accessory or a jewel that the player has just put
  // on (`EventInfo::setValues`) takes out of the look what can't be worn with it, now and not when its
  // picture arrives. Else the look stays as it is. Without a colour the hair keeps the one that it has.
  void ActualImageLoader(EventInfo& look, const ColorOption* hairColor = nullptr);
  // The same for one category.
  void LoadSprite(EventInfo& look, Category category, const ColorOption* hairColor = nullptr);
  // An item whose picture is there already.
  void ApplyModelDress(Category category, SpritePointer sprite, const OutfitInfo& outfitInfo,
                       const ColorOption* hairColor = nullptr);
  // Takes the category's item off the figure; of accessories and jewellery the last one, from the look too.
  void ResetModelDress(EventInfo& look, Category category, bool alsoSkin = false);
  // From the figure and from the look, or the next redraw would bring it back.
  void ResetSpecificAccJwl(EventInfo& look, Category category, std::string_view placement);
  void ResetAllAccJwl(EventInfo& look, Category category);
  // The player's button for a category: skin goes back to the model's own.
  void ClearAccessory(EventInfo& look, Category category);
  void LoadModelPose(std::string_view skintoneID);
  void LoadInnerwear(int innerID);
  // Null: the model's own. Clearing the hair also goes back to that.
  void ApplyHairColor(const ColorOption* hairColor);
  // The colour in which the player's hair was last drawn, for the screens that show the look again.
  static const ColorOption* CurrentHairColor();
  void ChangeColor(Category category, Color color);
  // No picture is on its way any more.
  bool IsComplete() const { return underWay_ == 0; }

  // The screen draws the background.
  std::function<void(SpritePointer)> showBackground;

  // ---- Head coverings
  bool IsHijabApplied() const;
  bool IsHijabDressApplied() const;
  bool IsTurbanApplied() const;

  // ---- Where it stands, and how it moves
  // For styling it stands around its parent, in the units of a camera of size 9.6. The other stages measure
  // in far smaller ones, and scale its parent down.
  enum class Stage { Styling, Compare, ChallengeCompare, Voting };
  void SetPosition(Stage stage = Stage::Styling);
  Vec3 GetItemPosition(Category category, bool local) const;
  void AnimateCategoryItem(Category category);
  // The figure fades as one, behind a picture of what lies behind it: piece by piece, the body would shine
  // through the clothes.
  Ref<SpriteRenderer> cover;
  void SetModelAlpha(float alpha);
  void FadeAnimation(float fadeValue, float duration, std::function<void()> onComplete = {});
  // Clothes give way while the face is made up. Ends when all of them have.
  Tween TweenOutfit(Color targetColor, float duration, bool canShow);
  // What the theme of an event adds to some models.
  void ShowThemedProps(MyGame::SubCategory theme);

 protected:
  void OnCreate() override;

 private:
  Slot SlotOf(Category category, std::string_view placement = {}) const;
  std::vector<FigureSlot*> SlotsOf(Category category) const;
  void Ask(FigureSlot& slot, Category category, const OutfitInfo& item);
  void AskFor(Category category, std::string_view itemId);
  void Draw(const EventInfo& look, Category category);
  void ShowWorn(const EventInfo& look, Category category);
  void MakeRoomForTapped(EventInfo& look);
  void TakeOff(EventInfo& look, Category category, const std::vector<FigureSlot*>& slots);
  void Dye(const ColorOption* hairColor, std::string_view hairId);
  void ShowHairColor();
  // What shows of the model's own things, and of the hair.
  void Settle();
  void SettleCoverings();
  void InitMaskInteraction();
  void PopWhole();
  void Appear() { whole->SetActive(true); }

  bool isCancerLevel_ = false, clothesAway_ = false;
  int underWay_ = 0;
  std::string background_, ownSkin_;
  std::optional<ColorOption> hairColor_;
  std::string dyedHair_;  // the item that a colour's picture shows
  Tween popping_;
};
