#pragma once

#include <filesystem>
#include <functional>

#include "draw/Picture.h"

constexpr const char* offersOnServer = "content/offers";

struct OfferPicture {
  std::filesystem::path file;  // within the folder of all art
  std::function<Picture()> make;
};

// Of each special offer the card that the app brings along, which shows only the goods, and three pictures
// for the content server: the card with a model, a page of the carousel, and a button.
std::vector<OfferPicture> OfferPictures();
