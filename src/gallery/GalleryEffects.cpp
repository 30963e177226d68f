#include "gallery/GalleryEffects.h"

#include "engine/Resources.h"
#include "engine/Tween.h"
#include "engine/graphics/SpriteRenderer.h"

namespace {

const ComponentType<GalleryEffects> type;

constexpr std::string_view layerOfTheStage = "gallery";

// From the darkest to the lightest part of a picture.
constexpr Color dyes[][3] = {
    {{0.35f, 0.13f, 0.05f, 1}, {0.78f, 0.4f, 0.17f, 1}, {1, 0.85f, 0.6f, 1}},
    {{0.3f, 0.1f, 0.4f, 1}, {0.75f, 0.45f, 0.9f, 1}, {1, 0.9f, 1, 1}},
    {{0.05f, 0.25f, 0.4f, 1}, {0.3f, 0.7f, 0.8f, 1}, {0.9f, 1, 1, 1}},
};

}  // namespace

void GalleryEffects::OnStart() {
  stage->SetLayer(Layers::Named(layerOfTheStage));
  auto* camera = stage->GetBelow<Camera>();
  camera->sees = LayerMask::Only(layerOfTheStage);
  const Vec2 size = window->node().size();
  camera->target = window->texture =
      std::make_shared<Texture>(Texture::Target{static_cast<int>(size.x), static_cast<int>(size.y)});

  size_t dyed = 0;
  std::vector<SpriteRenderer*> sprites;
  stage->Collect(sprites);
  for (SpriteRenderer* sprite : sprites) {
    Rotate(sprite->node(), {0, 360, 0}, 6, Ease::Linear).Times(-1);
    if (sprite->material.kind != Material::Kind::HairGradient) continue;
    const auto& dye = dyes[dyed++ % std::size(dyes)];
    sprite->material.positions = {0.55f, 0.8f, 1, 0};
    for (size_t i = 0; i < 3; ++i) sprite->material.colors[i] = dye[i];
  }
}

void GalleryEffects::OnEnable() { stage->SetActive(true); }
void GalleryEffects::OnDisable() {
  if (stage) stage->SetActive(false);
}

void GalleryEffects::Race() {
  for (const Ref<Node>& racer : racers) {
    Ease ease = Ease::Linear;
    TypeOf(Tag<Ease>{}).Parse(&ease, racer->name());
    const float length = racer->parent()->size().x;
    MoveX(*racer, racer->anchoredPosition().x > length / 2 ? 0 : length, 1.6f, ease);
  }
}

void GalleryEffects::OpenGift() { gift->Play("Open"); }
void GalleryEffects::Rest() { gift->Play("Wait"); }

void GalleryEffects::Celebrate(const std::string& particles) { Start(Show(particles)); }

Routine GalleryEffects::Show(std::string particles) {
  const Ref<Node> shown = Resources::Instantiate(particles, *effects);
  co_await Seconds(10);
  if (shown) shown->Destroy();
}
