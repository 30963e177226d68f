#pragma once

#include "content/Catalogue.h"
#include "draw/Picture.h"

constexpr int thumbnailSide = 176;

// How an item looks in the tray: a thing by itself, make-up on a face, a place through a small window.
Picture ThumbnailOf(const GameItem& item);
// The same for what lies in the wardrobe; a standing figure of the model's build has worn it.
Picture ThumbnailOf(const Item& item, const std::string& model);
