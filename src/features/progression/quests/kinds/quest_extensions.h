#pragma once

#include <span>
#include <string>
#include <vector>

#include "board/entities/entity_lists.h"
#include "simulation/entities/game_entity.h"

namespace game {

class GameState;
struct QuestConfig;

// What the kinds share: reading ExtraData, and searching the board.

using QuestIds = std::vector<std::string>;

// ExtraData, cut at every ";". None for an empty one.
QuestIds GetIDs(const QuestConfig& config);
bool ContainsOrEmpty(std::span<const std::string> ids, std::string_view id);

// Both null when nothing fits.
EntityPtr RandomEntity(const GameState& state, EntityFilter fits);
// One that the player can reach, if there is such a one.
EntityPtr RandomEntityAvailableFirst(const GameState& state, EntityFilter fits);

}  // namespace game
