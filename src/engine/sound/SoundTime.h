#pragma once

// Seconds in which sounds went on: they don't slow down with the game, and halt while all are paused.
double SoundTime();
