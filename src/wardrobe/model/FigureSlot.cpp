#include "wardrobe/model/FigureSlot.h"

#include <array>

#include "content/AssetBundleAPI.h"
#include "core/data/GameDataManager.h"
#include "engine/ComponentKind.h"
#include "engine/graphics/SpriteMask.h"

namespace {

const ComponentType<FigureSlot, SpriteRenderer> type;

// Hair falls over wings.
constexpr int backOrder = -5, hairBackOrder = -4, hatOrder = 50;

Vec3 Flattened(Vec3 place) { return {place.x, place.y, 0}; }

// The item's place on the model, else on the first that it was fitted to.
const Coordinates* BestPlace(const OutfitInfo& item, std::string_view modelId) {
  const Coordinates* own = item.GetCoordinates(modelId);
  return own || item.coordinatesList.empty() ? own : &item.coordinatesList.front();
}

}  // namespace

struct FigureSlot::Pictures {
  enum Kind { Front, Back, Mask };
  std::array<SpritePointer, 3> all;
  int missing = 0;
};

Request<Nothing> FigureSlot::Ask(const OutfitInfo& wanted, ItemCanvas canvas, std::string_view modelId) {
  const bool isKnown = IsAskedFor(wanted) && asked_.ending() != Ending::Failed;
  if (isKnown) return asked_;
  asked_.Abandon();
  asked_ = {};
  askedId_ = wanted.id;

  const std::string names[] = {wanted.id, wanted.backItemImage,
                               wanted.maskCoordinationFrom.empty() ? "" : wanted.id + "_mask"};
  const auto pictures = std::make_shared<Pictures>();
  for (const std::string& name : names) pictures->missing += !name.empty();
  for (size_t i = 0; i < std::size(names); ++i) {
    if (names[i].empty()) continue;
    const auto take = [=, this, &wanted, asked = asked_,
                       model = std::string(modelId)](const Request<SpritePointer>& arrival) {
      if (asked.ended()) return;
      // Without a veil's back the veil is still worth wearing.
      if (!arrival.done() && i == Pictures::Front) return asked.Fail(arrival.error());
      pictures->all[i] = arrival.answer();
      if (--pictures->missing > 0) return;
      Put(wanted, *pictures, model);
      asked.Finish({});
    };
    AssetBundleAPIBehaviour::instance->GetContentPiece(canvas, names[i]).Then(*this, take);
  }
  return asked_;
}

void FigureSlot::Show(const OutfitInfo& shown, SpritePointer picture, std::string_view modelId) {
  Clear();
  askedId_ = shown.id;
  Put(shown, {{std::move(picture)}}, modelId);
  asked_.Finish({});
}

void FigureSlot::Put(const OutfitInfo& shown, const Pictures& pictures, std::string_view modelId) {
  popping_.Stop();
  item_ = &shown;
  sprite = picture_ = pictures.all[Pictures::Front];
  sortingOrder = shown.layer;
  if (const Coordinates* place = shown.GetCoordinates(modelId)) {
    size_ = place->cordinate.z;
    node().SetLocalPosition(Flattened(place->cordinate));
  }
  node().SetScale({size_, size_, 1});
  CheckAndApplyOutfitLayerItem(pictures.all[Pictures::Back]);
  if (const Coordinates* place = BestPlace(shown, modelId); place && back_)
    PlaceOnFigure(back_->node(), place->cordinate);
  CheckAndApplyOutfitMask(pictures.all[Pictures::Mask], shown, modelId);
}

void FigureSlot::CheckAndApplyOutfitLayerItem(SpritePointer picture) {
  if (!back_ && !picture) return;
  if (!back_) back_ = node().AddChild(node().name() + "_ITEM_LAYER").Add<SpriteRenderer>();
  back_->sprite = std::move(picture);
  back_->sortingLayer = sortingLayer;
  back_->sortingOrder = item_ && item_->id.starts_with("hair_") ? hairBackOrder : backOrder;
  back_->material = material;
  back_->color = color;
  back_->maskInteraction = maskInteraction;
}

void FigureSlot::CheckAndApplyOutfitMask(SpritePointer picture, const OutfitInfo& shown,
                                         std::string_view modelId) {
  if (!mask_ && !picture) return;
  if (!mask_) mask_ = node().AddChild(node().name() + "_ITEM_MASK").Add<SpriteMask>();
  mask_->sprite = std::move(picture);
  if (!mask_->sprite) return;
  // The mask hides what lies below the item; of the hair behind the body only hats do.
  mask_->lowestOrder = shown.layer < hatOrder ? 0 : hairBackOrder;
  mask_->highestOrder = shown.layer - 1;
  const auto category = MyGame::GameVariables::GetCategoryFromItemName(shown.maskCoordinationFrom);
  const OutfitInfo* guide = GameDataManager::GetOutfitInfo(category, shown.maskCoordinationFrom);
  if (!guide) return;
  constexpr Vec3 unfitted{0.5f, 0.5f, 0.5f};
  const Coordinates* place = BestPlace(*guide, modelId);
  PlaceOnFigure(mask_->node(), place ? place->cordinate : unfitted);
}

// Places and sizes count from the figure, but what hangs here moves and grows with the slot.
void FigureSlot::PlaceOnFigure(Node& hung, Vec3 place) const {
  if (size_ == 0) return;
  const Vec3 own = node().localPosition();
  hung.SetLocalPosition(Vec3{(place.x - own.x) / size_, (place.y - own.y) / size_, 0});
  hung.SetScale({place.z / size_, place.z / size_, 1});
}

void FigureSlot::Clear() {
  asked_.Abandon();
  asked_ = {};
  askedId_.clear();
  item_ = nullptr;
  sprite = picture_ = nullptr;
  CheckAndApplyOutfitLayerItem(nullptr);
  if (mask_) mask_->sprite = nullptr;
}

bool FigureSlot::HasMask() const { return mask_ && mask_->sprite; }

std::vector<SpriteRenderer*> FigureSlot::Renderers() const {
  std::vector<SpriteRenderer*> all;
  node().Collect(all, true);
  return all;
}
void FigureSlot::SetMaterial(const Material& look) {
  for (SpriteRenderer* each : Renderers()) each->material = look;
}
void FigureSlot::SetMaskInteraction(MaskInteraction interaction) {
  for (SpriteRenderer* each : Renderers()) each->maskInteraction = interaction;
}
void FigureSlot::SetColor(Color tint) {
  for (SpriteRenderer* each : Renderers()) each->color = tint;
}

void FigureSlot::Repaint(SpritePointer picture) {
  const bool isRepainted = picture && item_;
  material.blend = isRepainted ? 1 : 0;
  sprite = isRepainted ? std::move(picture) : picture_;
}

void FigureSlot::AnimateItem(float amount, float seconds) {
  popping_.Stop();
  Sequence pop(*this);
  pop.Append(Scale(node(), Vec3{size_ + amount, size_ + amount, 1}, seconds))
      .Wait(0.3f)
      .Append(Scale(node(), Vec3{size_, size_, 1}, 0.25f));
  popping_ = pop;
}
