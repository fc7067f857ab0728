#pragma once

#include <deque>
#include <span>
#include <string>
#include <vector>

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

class IConfigManager;
class IEntityMap;
enum class CreateEntitiesBehaviour;
struct RewardEntry;

struct ReservePositioning {
    std::string EntityID;
    engine::Vector2Int Position;

    RECORD(ReservePositioning, EntityID, Position)
};

struct RewardPlacement {
    bool IsComplete = true;                       // there was a cell for every unit
    std::deque<ReservePositioning> Reservations;  // for the units that got a cell, in order
};

// Finds a different cell for each unit of a reward. Ids without a config are logged and left out.
RewardPlacement TryPlaceReward(std::span<const RewardEntry> entries, const IConfigManager& configs, IEntityMap& map,
                               engine::Vector2Int defaultCell, CreateEntitiesBehaviour behaviour);

// Adds the cells of a block, which is one cell at least.
void AddOccupiedPositions(engine::Vector2Int start, engine::Vector2Int size, std::vector<engine::Vector2Int>& cells);

}  // namespace game
