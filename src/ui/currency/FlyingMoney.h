#pragma once

#include "base/Event.h"
#include "core/data/GameTypes.h"

// Money that the player has already, but that is still seen flying. Screens show it as it arrives; when the
// flight ends, or whoever shows it goes away, they show what the player has.
namespace FlyingMoney {

// What a screen should show of a balance now.
int Shown(MyGame::CurrencyType type);
Event<MyGame::CurrencyType>& ShownChanged();

// Of what was credited in this frame, at most this amount sets out with the carrier, beside what that carries
// already.
void SetOut(MyGame::CurrencyType type, int amount, const Object& carrier);
// A part of it is there; 1 is all.
void Arrive(const Object& carrier, float share);
void Land(const Object& carrier);

}  // namespace FlyingMoney
