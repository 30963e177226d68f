#pragma once

#include "work/Order.h"

// Packs the pictures of all items into the archives from which the game takes them. Each is a zip that holds
//   dress_12.png, dress_12_back.png, dress_12_mask.png   what the figure wears, what hangs behind it, what it hides
//   NAME.png and NAME.json   all thumbnails of the archive NAME, and the place of each: [left, top, width, height]
// The first levels' archives go to packed/, which belongs into the app, the others to server/. AssetPackList and the
// list of check-sums say which is which.
void MakeArchives(const Order& order);
