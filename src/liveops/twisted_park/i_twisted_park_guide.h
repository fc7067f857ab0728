#pragma once

#include "simulation/entities/entity_ptr.h"

namespace game {

class ParkHealingLiveOpsProcessor;

// Leads the player through the twisted park.
class ITwistedParkGuide {
public:
    virtual ~ITwistedParkGuide() = default;

    // Moves the camera to the park's source, if there is one, and opens a window that explains the event. Nothing
    // happens if the player has read that elsewhere.
    virtual void ExplainEvent(ParkHealingLiveOpsProcessor& event, EntityPtr source, int priority) = 0;
    virtual void SayThatItIsOver(const ParkHealingLiveOpsProcessor& event) = 0;
    // Points to the first healing item of an area that was just cleared.
    virtual void PointToHealingItem(EntityPtr item) = 0;
};

}  // namespace game
