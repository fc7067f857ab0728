#pragma once

#include <span>
#include <string>
#include <vector>

#include "board/entities/entity_lists.h"
#include "features/progression/quests/quest.h"
#include "simulation/entities/game_entity.h"

namespace game {

class GameState;
struct QuestConfig;

// What the kinds share: reading ExtraData, and searching the board.

using QuestIds = std::vector<std::string>;

// ExtraData, cut at every ";". None for an empty one.
QuestIds GetIDs(const QuestConfig& config);
bool ContainsOrEmpty(std::span<const std::string> ids, std::string_view id);

// Where "Go" leads. Null when nothing fits.

// One that the player can reach; one at rest comes before those that are busy.
EntityPtr RandomUsable(const GameState& state, EntityFilter fits);
// Its last run is done: the next tap clears it away, and is no use of it. A mine only rests then.
bool IsUsedUp(const GameEntity& source);
// How many of it he could merge.
size_t CountAwake(const GameState& state, std::string_view id);
// Where the first of them goes on that isn't finished.
QuestLead LeadOfFirstOpen(const QuestList& quests, engine::FunctionRef<bool(const Quest&)> fits);

}  // namespace game
