#pragma once

#include "state/facades/ZelqGameConstants.h"

// All content archives that this version of the app knows.
const ZelqGameConstants::AssetPackListClass& AssetPackList();
