#pragma once

#include "content/Headers.h"
#include "work/PictureFile.h"

// 960 x 720, with the model in the middle: a square or a wide strip cut from it still has her whole head.
// It is laid together from the items' own pictures, so nothing is drawn a second time.
// An ornament stands between the place and her.
PictureFile HeaderPicture(const Header& header, const Drawing& ornament = {});
constexpr int headerWidth = 960, headerHeight = 720;
