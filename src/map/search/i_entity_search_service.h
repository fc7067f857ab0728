#pragma once

#include <string>

namespace game {

// Leads the player to where he gets more of something.
class IEntitySearchService {
public:
    virtual ~IEntitySearchService() = default;

    // A product, goods, a tool or any other item or currency. False, without effect, when there is no way to it.
    virtual bool SearchEntity(const std::string& entityId) = 0;
    // On a full board: to what makes room: fruit, a merge, or whatever can be collected.
    virtual void SearchRoom() = 0;
};

}  // namespace game
