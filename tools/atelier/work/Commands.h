#pragma once

#include "work/Order.h"

// All items as each model wears them, cut to their content, with the place of each in layers.json.
void MakeItems(const Order& order);
// The example looks, one picture each.
void MakeLooks(const Order& order);
// Every model in underwear, whole and as a portrait.
void MakeModels(const Order& order);
// Every hair style as it is worn, and the colours that hair can take.
void MakeHair(const Order& order);
// Proof sheets: the items as in the tray, and the looks.
void MakeSheets(const Order& order);
