#pragma once

#include "simulation/entities/entity_ptr.h"

namespace game {

class ParkHealingLiveOpsProcessor;

// Leads the player about the twisted park.
class ITwistedParkGuide {
public:
    virtual ~ITwistedParkGuide() = default;

    // The camera goes to the park's source, if there is one, and a window explains the event. Needless once the player
    // has read that elsewhere.
    virtual void ExplainEvent(ParkHealingLiveOpsProcessor& event, EntityPtr source, int priority) = 0;
    virtual void SayThatItIsOver(const ParkHealingLiveOpsProcessor& event) = 0;
    // Points to the first healing item of an area that was just cleared.
    virtual void PointToHealingItem(EntityPtr item) = 0;
};

}  // namespace game
