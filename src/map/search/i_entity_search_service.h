#pragma once

#include <string>

#include "simulation/entities/entity_ptr.h"

namespace game {

// Leads the player to where he gets more of something.
class IEntitySearchService {
public:
    virtual ~IEntitySearchService() = default;

    // A product, goods, a tool or any other item or currency. False, without effect, when there is no way to it.
    virtual bool SearchEntity(const std::string& entityId) = 0;
    // For whoever has asked: to one that stands there, else the same. Where there is no way he is told so.
    virtual void LeadTo(const std::string& entityId) = 0;
    // The view flies to it, and a hand points at it for a moment.
    virtual void PointAt(const EntityPtr& entity) = 0;
    // On a full board: to what makes room soonest.
    virtual void SearchRoom() = 0;
};

}  // namespace game
