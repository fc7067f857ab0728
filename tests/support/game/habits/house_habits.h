#pragma once

class CasualPlayer;

// A spare one, the largest first, for its stars. False when there is none.
bool DragPartOntoHouse(CasualPlayer& player);
