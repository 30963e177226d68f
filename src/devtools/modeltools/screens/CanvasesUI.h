#pragma once

#include <vector>

#include "base/Event.h"
#include "devtools/modeltools/ToolsContent.h"
#include "engine/Component.h"
#include "engine/References.h"
#include "engine/ui/Toggle.h"

namespace Zelq::ModelTools {

// A button for each category that the loaded model has pictures of.
class SideCanvasHandlerUI final : public Component {
 public:
  Ref<Node> canvasButton;
  FIELDS(canvasButton)

  void InitSideCanvas();
  Event<MyGame::Category> OnCanvasSelected;
};

// The items of one category. A tap puts one on, and the one that is worn is marked.
class ThumbnailHandlerUI final : public Component {
 public:
  Ref<Node> thumbnail;
  FIELDS(thumbnail)

  void InitThumbnailItems(MyGame::Category category);
  void ResetValues();

 protected:
  void OnStart() override;

 private:
  void AddThumbnail(const ThumbnailDetail& detail);
  void MarkWorn();

  MyGame::Category category_ = MyGame::Category::None;
  std::vector<Ref<Toggle>> thumbnailsUIList_;
};

}  // namespace Zelq::ModelTools
