/*
 * Gives the list of archives from the app's resources, or an empty one if it can't be loaded.
 */
#include "content/AssetPackList.h"

#include "engine/Resources.h"

const ZelqGameConstants::AssetPackListClass& AssetPackList() {
  using List = ZelqGameConstants::AssetPackListClass;
  static const List none;
  const auto list = Resources::Data<List>(List::AssetPath);
  return list ? *list : none;
}
