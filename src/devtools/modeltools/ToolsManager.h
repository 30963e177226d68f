#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "devtools/modeltools/CharacterHandler.h"
#include "devtools/modeltools/LayoutStore.h"
#include "devtools/modeltools/ToolsContent.h"

class ArchiveStore;

namespace Zelq::ModelTools {

// The layout tool below its screens: it loads a theme and a model, and brings pictures from their archives
// onto the model or behind it.
class ToolsManager final : public Component {
 public:
  static Ref<ToolsManager> Instance;
  static constexpr std::string_view version = "v8.2";

  std::vector<Ref<CharacterHandler>> m_characterHandler;
  Ref<SpriteRenderer> m_backgroundImage;
  FIELDS(m_characterHandler, m_backgroundImage)

  LayoutStore layouts;
  const ToolsContent& toolsContent() const { return m_toolsContentConfig_->toolsContent; }
  const ToolCanvases& canvases() const { return canvases_; }
  // Null until something is loaded.
  CharacterHandler* GetCurrentCharacter() const { return character_.get(); }

  // False: there is no figure of that model, and what is loaded stays.
  bool LoadCanvasItems(MyGame::SubCategory subCategory, MyGame::CharacterPose model);
  // Of several that are on their way in one category, the last one is worn.
  void ApplyItemToModel(MyGame::Category category, const ToolsPicture& picture);
  void ResetCharacter();
  // Places the model anew, which undresses it.
  void ManageModelPosition();
  // The name of the picture, also of the background's; empty: there is none.
  std::string WornIn(MyGame::Category category) const;

  Request<SpritePointer> Open(const ToolsPicture& picture);

  // The model or the background looks otherwise.
  Event<> OnLookChanged;
  Event<const std::string&> OnPictureMissing;

 protected:
  void OnCreate() override;

 private:
  Routine PutOn(MyGame::Category category, ToolsPicture picture);
  Routine FetchDefaultSkin(ToolsPicture picture);
  void StopDressing();
  void ApplyBG(SpritePointer sprite);

  std::shared_ptr<const ToolsContentConfig> m_toolsContentConfig_;
  ToolCanvases canvases_;
  Ref<ArchiveStore> archives_;
  Ref<CharacterHandler> character_;
  std::map<MyGame::Category, Running> dressing_;
};

}  // namespace Zelq::ModelTools
