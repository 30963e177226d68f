#pragma once

#include "body/Body.h"
#include "draw/Drawing.h"

// Where a body and its clothes meet. In the pictures for the tray none of this shows.

// The bare arms and hands stand in front of the garment, from a place on the arm downwards.
Drawing BehindArms(const Body& body, const Drawing& garment, double from = .12);
// The same for what hangs from the hand: only the fingers stand in front.
Drawing BehindHand(const Body& body, const Drawing& held);
// The soft shadow of arms and hands on a cloth of this colour.
Drawing ArmShadow(const Body& body, Colour cloth);
// The shadow that a garment throws on the skin, and only there.
Drawing ShadowOnSkin(const Body& body, const Path& garment, double strength = .42, double drop = 6);
