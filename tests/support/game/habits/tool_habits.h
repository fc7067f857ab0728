#pragma once

#include "simulation/entities/entity_ptr.h"

class CasualPlayer;

// Removes up to this many of them, beginning with things that can't be merged any more. False when none can be removed.
bool Sweep(CasualPlayer& player, game::Entities items, int count);
