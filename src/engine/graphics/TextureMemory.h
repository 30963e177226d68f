#pragma once

#include <cstddef>

#include "engine/graphics/Texture.h"

// Where pictures lie in the graphics memory, and how they get there: what is drawn goes first, and never more
// in one frame than it can bear.
class TextureMemory {
 public:
  // ---- While a frame is taken down
  // What is there: all that has been decoded. Unlimited: workers are waited for, too.
  enum class Budget { OneFrame, WhatIsThere, Unlimited };
  static void BeginFrame(Budget budget = Budget::OneFrame);
  // Whether the texture can be drawn in this frame. If it isn't in the memory it is put on its way.
  static bool Claim(Texture& texture);
  // The frame shows nothing of a picture that is still on its way.
  static bool Lacks();
  // A plain white one, beside the small pictures.
  static const Texture& White();

  // ---- When the frame is sent
  static void Upload();
  // After that: what was given up since the last time.
  static void Discard();

  static size_t Bytes();
  // Grows whenever the same point of a texture may show something else than before.
  static int64_t Changes();

 private:
  friend class Texture;
  friend class Renderer;

  static void Take(Texture& texture, PictureLevels picture);
  static void Settle(Texture& texture);
  static bool HasRoom(const Texture& texture);
  static void Leave(Texture& texture);
  static void SetPlace(Texture& texture, const Pages::Place& place);
  static void TakeWhatWorkersMade(bool waits);
  static void PreparePages();
  static void Tidy();
  static void MakeTarget(Texture& texture);
};
