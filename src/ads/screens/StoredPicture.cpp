#include "ads/screens/StoredPicture.h"

#include <utility>

#include "content/ResourceLoader.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"
#include "engine/graphics/Texture.h"
#include "engine/ui/Image.h"

static const ComponentType<StoredPicture> type;

void StoredPicture::Show(std::string file) {
  file_ = std::move(file);
  isDue_ = true;
  if (running()) OnEnable();
}

void StoredPicture::OnEnable() {
  StopRoutines();
  if (isDue_) Start(Load());
}

Routine StoredPicture::Load() {
  Image& image = *Get<Image>();
  SpritePointer picture = file_.empty() ? nullptr : ResourceLoader::loadProfile(file_);
  if (picture) {
    image.SetPicture(picture);
    if (const auto arrival = co_await picture->texture->arrival(); !arrival.done()) picture = nullptr;
  }
  if (!picture) image.SetPicture(Resources::Sprite(builtIn));
  isDue_ = false;
}
