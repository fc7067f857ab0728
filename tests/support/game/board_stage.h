#pragma once

#include <string_view>

#include "engine/math/vector.h"
#include "simulation/entities/entity_ptr.h"
#include "support/game/game_state_json.h"

// Functions that prepare a test without following the rules of the game.
game::EntityPtr PutEntity(GameRun& run, engine::Vector2Int cell, std::string_view id);
void RemoveEntity(GameRun& run, engine::Vector2Int cell);
// Empties the cells that the player can use.
void ClearBoard(GameRun& run);
void SetCurrency(GameRun& run, std::string_view id, int amount);

// "none" for an empty cell.
std::string EntityIdAt(GameRun& run, engine::Vector2Int cell);
// Describes every entity with its index, cell and availability, in an order that a restart doesn't change.
std::string DescribeBoard(GameRun& run);
// The parameters, as JSON, of the analytics events of that name in this run.
std::vector<std::string> EventsOf(GameRun& run, std::string_view name);
