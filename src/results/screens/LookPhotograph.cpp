#include "results/screens/LookPhotograph.h"

#include <algorithm>
#include <memory>

#include "base/Format.h"
#include "base/Jobs.h"
#include "base/Text.h"
#include "core/GameDatas.h"
#include "core/helpers/SpriteXT.h"
#include "engine/ComponentKind.h"
#include "engine/graphics/LoadTexture.h"
#include "engine/ui/GraphicTweens.h"
#include "levels/Mode.h"
#include "platform/Files.h"

static const ComponentType<LookPhotograph> type;

// Photographs' names end in a number that counts up. Empty: the latest is of another level.
static std::string LatestIn(const std::string& folder, int level) {
  const auto numberOf = [](const std::string& name) {
    return ParseWhole(Split(Split(name, "_").back(), ".").front()).value_or(0);
  };
  const std::vector<std::string> names = Files::Data().List(folder, ".png.bytes");
  const auto latest = std::ranges::max_element(names, {}, numberOf);
  if (latest == names.end() || !latest->starts_with(Format("QMST_{0}_", level))) return {};
  return Files::Data().Read(folder + "/" + *latest).value_or("");
}

void LookPhotograph::OnStart() {
  const Mode& mode = Mode::Played();
  const auto file = std::make_shared<std::string>();
  // In order, and so behind the job that writes it.
  Jobs::RunInOrder([file, folder = std::string(mode.photographs),
                    level = mode.SelectedLevel()] { *file = LatestIn(folder, level); },
                   [file, self = Ref(*this)] {
                     if (self) self->Start(self->Develop(std::move(*file)));
                   });
}

Routine LookPhotograph::Develop(std::string file) {
  const SpritePointer picture = file.empty()
                                    ? GameDatas::mainEventHeaderSprite
                                    : SpriteXT::CreateSprite(DecodeTexture(std::move(file), "the look"));
  if (!picture) co_return;
  print->SetPicture(picture);
  co_await SpriteXT::Arrive(picture);
  co_await Fade(*print, 1, 0.5f);
}
