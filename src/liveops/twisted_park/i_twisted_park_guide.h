#pragma once

#include <functional>

#include "simulation/entities/entity_ptr.h"

namespace game {

class BaseLiveOpsProcessor;

// Leads the player about the twisted park.
class ITwistedParkGuide {
public:
    virtual ~ITwistedParkGuide() = default;

    // The camera goes to the park's source, if there is one, and a window explains the event.
    virtual void ExplainEvent(const BaseLiveOpsProcessor& event, EntityPtr source, std::function<void()> onExplained,
                              int priority) = 0;
    // Points to the first healing item of an area that was just cleared.
    virtual void PointToHealingItem(EntityPtr item) = 0;
};

}  // namespace game
