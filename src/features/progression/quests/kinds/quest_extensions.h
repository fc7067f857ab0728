#pragma once

#include <span>
#include <string>
#include <vector>

#include "features/progression/quests/quest.h"
#include "simulation/entities/game_entity.h"

namespace game {

struct QuestConfig;

// What several kinds of quests use.

using QuestIds = std::vector<std::string>;

// The ids in ExtraData, separated by ";". Empty when it is empty.
QuestIds GetIDs(const QuestConfig& config);
bool ContainsOrEmpty(std::span<const std::string> ids, std::string_view id);

// Whether a source has finished its last run, so that the next tap removes it and doesn't count as a use. Never true
// for a mine, which only rests then.
bool IsUsedUp(const GameEntity& source);
// Where to go on with the first quest that fits, isn't finished, and has a next step.
QuestLead LeadOfFirstOpen(const QuestList& quests, engine::FunctionRef<bool(const Quest&)> fits);

}  // namespace game
