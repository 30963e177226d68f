#include "devtools/modeltools/ToolsManager.h"

#include <algorithm>

#include "base/EnumNames.h"
#include "base/Format.h"
#include "base/Log.h"
#include "content/AssetBundleAPI.h"
#include "engine/ComponentKind.h"
#include "engine/Resources.h"

namespace Zelq::ModelTools {

using MyGame::Category;

static const ComponentType<ToolsManager> type;

Ref<ToolsManager> ToolsManager::Instance;

void ToolsManager::OnCreate() {
  Instance = *this;
  AssetBundleAPI::Initialise();
  archives_ = AssetBundleAPIBehaviour::instance;
  m_toolsContentConfig_ = Resources::Data<ToolsContentConfig>("ToolsContentConfig");
  if (!m_toolsContentConfig_) m_toolsContentConfig_ = std::make_shared<ToolsContentConfig>();
  for (const Ref<CharacterHandler>& each : m_characterHandler)
    each->OnItemChanged.Add(*this, [this](Category, SpriteRenderer*) { OnLookChanged.Raise(); });
}

bool ToolsManager::LoadCanvasItems(MyGame::SubCategory subCategory, MyGame::CharacterPose model) {
  const auto handler =
      std::ranges::find(m_characterHandler, model, [](const auto& each) { return each->modelId; });
  if (handler == m_characterHandler.end())
    return LogWarning(Format("there is no figure of the model {0}", NameOf(model))), false;

  // The last theme's pictures and archives go, so that memory doesn't grow with each.
  StopRoutines();
  if (character_) {
    character_->ResetToDefault();
    character_->node().SetActive(false);
  }
  archives_->UnloadCachedAssetBundlesAsync();

  layouts.m_currentTheme = subCategory;
  layouts.m_currentModel = model;
  canvases_ = {toolsContent(), subCategory, model};
  character_ = *handler;
  character_->InitCharacter(layouts);
  if (const ToolsPicture* skin = canvases_.GetDefaultSkintone()) Start(FetchDefaultSkin(*skin));
  Log(Format("{0} :: {1}", NameOf(model), static_cast<int>(model)));
  return true;
}

Request<SpritePointer> ToolsManager::Open(const ToolsPicture& picture) {
  const Request<SpritePointer> request;
  const auto fail = [this, request, name = picture.name](const std::string& why) {
    OnPictureMissing.Raise(name + ": " + why);
    request.Fail(why);
  };
  archives_->Open(picture.archive).Then(*this, [=, this](const Request<AssetBundlePointer>& archive) {
    if (!archive.done()) return fail(archive.error());
    archive.answer()->LoadSprite(picture.name).Then(*this, [=](const Request<SpritePointer>& sprite) {
      sprite.done() ? request.Finish(sprite.answer()) : fail(sprite.error());
    });
  });
  return request;
}

Routine ToolsManager::FetchDefaultSkin(ToolsPicture picture) {
  const Request<SpritePointer> skin = Open(picture);
  co_await skin;
  if (skin.done()) character_->SetDefaultSkin(skin.answer());
}

void ToolsManager::ApplyItemToModel(Category category, const ToolsPicture& picture) {
  if (category != Category::BG) Log(Format("m_currentModel::::{0}", NameOf(layouts.m_currentModel)));
  dressing_[category].Stop();
  dressing_[category] = Start(PutOn(category, picture));
}

Routine ToolsManager::PutOn(Category category, ToolsPicture picture) {
  const auto open = [this](const ToolsPicture* part) {
    if (part) return Open(*part);
    const Request<SpritePointer> none;
    none.Finish(nullptr);
    return none;
  };
  const OutfitInfo* record = layouts.GetOutfitInfo(category, picture.name);
  const Request<SpritePointer> parts[] = {
      open(&picture), open(record ? canvases_.GetOtherItem(category, record->backItemImage) : nullptr),
      open(canvases_.GetMaskItem(category, picture.name + "_mask"))};
  for (const Request<SpritePointer>& each : parts) co_await each;
  if (!parts[0].done()) co_return;
  if (category == Category::BG) co_return ApplyBG(parts[0].answer());
  character_->ApplyItem(category, {parts[0].answer(), parts[1].answer(), parts[2].answer()});
}

void ToolsManager::StopDressing() {
  for (auto& [category, running] : dressing_) running.Stop();
}

void ToolsManager::ResetCharacter() {
  StopDressing();
  ApplyBG(nullptr);
  if (character_) character_->ResetToDefault();
}

void ToolsManager::ManageModelPosition() {
  StopDressing();
  if (character_) character_->InitCharacter(layouts);
}

void ToolsManager::ApplyBG(SpritePointer sprite) {
  // Large enough to fill the view of a tablet too, whatever its pixels.
  constexpr float height = 34.4f;
  if (sprite) m_backgroundImage->node().SetScale(height * sprite->pixelsPerUnit / sprite->size().y);
  m_backgroundImage->sprite = std::move(sprite);
  OnLookChanged.Raise();
}

std::string ToolsManager::WornIn(Category category) const {
  if (category == Category::BG) return m_backgroundImage->sprite ? m_backgroundImage->sprite->name : "";
  return character_ ? character_->GetItemName(category) : "";
}

}  // namespace Zelq::ModelTools
