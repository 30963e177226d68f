#pragma once

#include <filesystem>
#include <string>

#include "draw/Picture.h"

// WebP: a garment takes a quarter of the room that it takes as PNG, and looks the same.
std::string EncodeWebp(const Picture& picture);
Picture DecodeWebp(const std::string& bytes);

void SavePng(const Picture& picture, const std::filesystem::path& file);
