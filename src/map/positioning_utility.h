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
    bool IsComplete = true;                       // every unit found a cell
    std::deque<ReservePositioning> Reservations;  // of those that did, in order
};

// Finds a cell for each unit of a drop, all different. An id without a config is reported and left out.
RewardPlacement TryPlaceReward(std::span<const RewardEntry> entries, const IConfigManager& configs, IEntityMap& map,
                               engine::Vector2Int defaultCell, CreateEntitiesBehaviour behaviour);

// Adds the cells of a block, which is one cell at least.
void AddOccupiedPositions(engine::Vector2Int start, engine::Vector2Int size, std::vector<engine::Vector2Int>& cells);

}  // namespace game
