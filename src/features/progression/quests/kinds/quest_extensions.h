#pragma once

#include <span>
#include <string>
#include <vector>

#include "features/progression/quests/quest.h"
#include "simulation/entities/game_entity.h"

namespace game {

struct QuestConfig;

// What the kinds share.

using QuestIds = std::vector<std::string>;

// ExtraData, cut at every ";". None for an empty one.
QuestIds GetIDs(const QuestConfig& config);
bool ContainsOrEmpty(std::span<const std::string> ids, std::string_view id);

// Its last run is done: the next tap clears it away, and is no use of it. A mine only rests then.
bool IsUsedUp(const GameEntity& source);
// Where the first of them goes on that isn't finished, and can be led on.
QuestLead LeadOfFirstOpen(const QuestList& quests, engine::FunctionRef<bool(const Quest&)> fits);

}  // namespace game
