#pragma once

#include <string_view>

// All sounds together. Clips are Ogg Vorbis files among the assets, known by their path without an ending:
// "GameMusic/intro_1". They sound and end by the clock, also where there is nothing to hear them with.
namespace Audio {

void SetVolume(float volume);
float Volume();

// Everything halts where it is, and goes on from there.
void SetPaused(bool paused);
bool Paused();

// Opens the device and reads a clip ahead, so that it can be heard in the moment in which it is played.
void Prepare(std::string_view clip);

// For the main loop: the app is put aside or comes back.
void SetAside(bool aside);

}  // namespace Audio
