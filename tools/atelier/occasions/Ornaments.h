#pragma once

#include "draw/Drawing.h"

// What makes a place festive. It keeps to the edges of a picture of this size, and leaves the rest to words
// and to the model.
using Ornament = Drawing (*)(double width, double height);

Drawing CurtainsAndMasks(double width, double height);
Drawing PaperLanterns(double width, double height);
Drawing BubblesAndShells(double width, double height);
Drawing IciclesAndFlakes(double width, double height);
Drawing SunAndTassels(double width, double height);
Drawing Butterflies(double width, double height);
Drawing NeonSigns(double width, double height);
Drawing CanopyAndBalloons(double width, double height);
Drawing AwningAndFruit(double width, double height);
Drawing RoseGarland(double width, double height);
Drawing PennantsAndTrack(double width, double height);
Drawing SignalFlags(double width, double height);
Drawing Spotlights(double width, double height);
Drawing MoonsAndStars(double width, double height);
