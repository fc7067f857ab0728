#pragma once

class CasualPlayer;

// Drags a spare part onto its house for stars, the largest first. False when there is none.
bool DragPartOntoHouse(CasualPlayer& player);
// Wakes a part with a fox, so that it can be dragged there.
bool WakePartForHouse(CasualPlayer& player);
