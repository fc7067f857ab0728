#pragma once

#include <string>

#include "simulation/entities/entity_ptr.h"

namespace game {

// Leads the player to places where he can get more of something.
class IEntitySearchService {
public:
    virtual ~IEntitySearchService() = default;

    // For a product, goods, tools, and any other item or currency. Does nothing and returns false when there is no way
    // to get it.
    virtual bool SearchEntity(const std::string& entityId) = 0;
    // The player has asked for this item: leads him to one on the board, or else does the same as above. If there is no
    // way to get it, he is told so.
    virtual void LeadTo(const std::string& entityId) = 0;
    // Moves the camera there, and shows a hand for a moment.
    virtual void PointAt(const EntityPtr& entity) = 0;
    // On a full board, leads to the quickest way to make room.
    virtual void SearchRoom() = 0;
};

}  // namespace game
