#pragma once

#include <string>
#include <vector>

#include "save/config/entity_with_id.h"
#include "save/config/map_level_type.h"

namespace game {

// Whatever is switched on for a time: live-ops events and offers.
struct ActivateableConfig : EntityWithId {
    int Duration = 0;
    int Cooldown = 0;
    bool RepeatingByTrigger = false;
    std::vector<MapLevelType> IslandIds;          // where it may run
    std::vector<std::string> ActivationTriggers;  // names of trigger classes; the next two lists are parallel
    std::vector<std::string> ActivationTriggersParams;
    std::vector<std::string> ActivationTriggersLogicOperators;
    std::vector<std::string> DeactivationTriggers;
    std::vector<std::string> DeactivationTriggersParams;
    std::vector<std::string> DeactivationTriggersLogicOperators;
    RECORD_FROM(EntityWithId, ActivateableConfig, Duration, Cooldown, RepeatingByTrigger, IslandIds, ActivationTriggers,
                ActivationTriggersParams, ActivationTriggersLogicOperators, DeactivationTriggers,
                DeactivationTriggersParams, DeactivationTriggersLogicOperators)
};

}  // namespace game
