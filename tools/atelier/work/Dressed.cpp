#include <algorithm>

#include "draw/Random.h"
#include "wardrobe/Theme.h"
#include "work/Look.h"

namespace {

// Puts a look together from one theme.
class Stylist {
 public:
  Stylist(const Model& whom, int number)
      : model(whom), random(number * 37 + int(whom.name.size()) + whom.name[0]), theme(ThemeFor(number)) {
    look.model = model.name;
  }

  Look Dress() {
    using enum Category;
    if (!model.build.hasBust || !Has(Dress_) || (Has(Bottom) && random.Share() < .4)) {
      Add(Top);
      Add(Bottom);
    } else {
      Add(Dress_);
    }
    Add(Shoes);
    Add(random.Share() < .75 ? Bag : Prop);
    Add(Jewellery);
    if (random.Share() < .6) Add(Jewellery);
    if (random.Share() < .5) Add(Accessory);
    if (random.Share() < .2) Add(Crown);
    if (model.stance.isSeated) Add(Wheelchair);
    AddHair();
    if (!model.build.hasBust) return look;
    if (random.Share() < .3) {
      Add(Face);
    } else {
      Add(Eyes);
      Add(Lips);
    }
    return look;
  }

 private:
  static constexpr Category Dress_ = Category::Dress;

  const Theme* ThemeFor(int number) const {
    std::vector<const Theme*> own;
    for (const Theme& one : Themes())
      if (one.exclusiveIn.empty() && std::ranges::count(one.models, model.name) > 0) own.push_back(&one);
    if (own.empty())
      for (const Theme& one : Themes()) own.push_back(&one);
    return own[number % own.size()];
  }

  std::vector<const Item*> Choices(Category category) const {
    std::vector<const Item*> choices;
    for (const Item& item : Wardrobe())
      if (item.category == category && (item.theme.empty() || item.theme == theme->name))
        choices.push_back(&item);
    return choices;
  }

  bool Has(Category category) const { return !Choices(category).empty(); }

  void Add(Category category) {
    std::vector<const Item*> choices = Choices(category);
    if (choices.empty()) return;
    const Item* item = random.OneOf(choices);
    auto clashes = [&](const Item* worn) { return AreBothOuter(*item, *worn); };
    if (!look.In(item->slot) && std::ranges::none_of(look.items, clashes)) look.items.push_back(item);
  }

  void AddHair() {
    std::vector<const Item*> choices;
    for (const Item* item : Choices(Category::Hair))
      if (HairStyleNamed(item->tags.front()).isForMen != model.build.hasBust) choices.push_back(item);
    look.items.push_back(random.OneOf(choices));
  }

  const Model& model;
  Random random;
  const Theme* theme;
  Look look;
};

}  // namespace

Look Dressed(const Model& model, int number) { return Stylist(model, number).Dress(); }
