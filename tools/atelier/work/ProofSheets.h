#pragma once

#include "work/Order.h"

// Proof sheets. Each is one picture in the folder.
void MakeModels(const Order& order);
void MakeLook(const Order& order);
void MakeLooks(const Order& order);
void MakeHair(const Order& order);
void MakeMakeUp(const Order& order);
void MakeTray(const Order& order);
void MakeFittings(const Order& order);
void MakeSheets(const Order& order);
