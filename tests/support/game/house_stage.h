#pragma once

#include <string_view>

#include "engine/math/vector.h"
#include "simulation/entities/entity_ptr.h"

class GameRun;

// Puts a finished house on the board, without the rewards and windows for building it. It works after the next restart.
game::EntityPtr PutHouse(GameRun& run, engine::Vector2Int cell, std::string_view id, int rank = 0, int slots = 1);
