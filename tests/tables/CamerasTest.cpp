#include <set>

#include "Tables.h"
#include "styling/CameraTables.h"

namespace {

using MyGame::Category;
using enum Devices::DeviceType;

// Of a picture that the model wears by itself, in the figure's units.
float MiddleOf(const std::string& model, const char* picture) {
  const SpritePointer sprite = Resources::Sprite("All_Character/" + model + "/" + picture);
  return (0.5f - sprite->pivot.y) * sprite->size().y / sprite->pixelsPerUnit;
}

TEST_F(Tables, EveryModelIsFramedWellOnEveryScreen) {
  std::set<std::string> models;
  for (const ModeFacts& facts : modes)
    for (const EventData& level : GameDataManager::EventsContest(facts.mode).m_eventDataList)
      models.insert(level.model);

  for (const std::string& model : models) {
    for (const Devices::DeviceType device : {IPHONEX, IPHONE, IPAD}) {
      SCOPED_TRACE(model + " on " + std::string(NameOf(device)));
      // -1 is the stage's lower edge, 1 its upper one.
      const auto heightOf = [&](const char* picture, Category category, bool isMakeupLevel) {
        const auto entry =
            CameraTables::OfTheGame().Of(model, CameraTables::CanvasFor(category, isMakeupLevel), device);
        return (MiddleOf(model, picture) - entry.localPosition.y) / entry.HalfHeight();
      };
      for (const bool isMakeupLevel : {false, true}) {
        EXPECT_NEAR(heightOf("default_eyes", Category::Lips, isMakeupLevel), 0.15f, 0.15f);
        EXPECT_GT(heightOf("default_eyes", Category::Lips, isMakeupLevel) -
                      heightOf("default_lips", Category::Lips, isMakeupLevel),
                  0.15f);
      }
      // Shoes have no entry, and so take the first.
      EXPECT_NEAR(heightOf("default_shoe", Category::Shoes, false), -0.85f, 0.08f);
      EXPECT_NEAR(heightOf("default_eyes", Category::Shoes, false), 0.65f, 0.15f);
    }
  }
}

}  // namespace
