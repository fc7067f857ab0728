#pragma once

class CasualPlayer;

// A spare one, the largest first, for its stars. False when there is none.
bool DragPartOntoHouse(CasualPlayer& player);
// A fox does, so that it can be dragged there.
bool WakePartForHouse(CasualPlayer& player);
