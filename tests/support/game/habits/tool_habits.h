#pragma once

#include "simulation/entities/entity_ptr.h"

class CasualPlayer;

// Up to so many of them; first what has stopped growing. False when none may go.
bool Sweep(CasualPlayer& player, game::Entities items, int count);
