#pragma once

#include <string>
#include <vector>

namespace game {

// What the removing mode lets the player remove.
class IRemovableEntities {
public:
    virtual ~IRemovableEntities() = default;

    // Ids of configs.
    virtual std::vector<std::string> GetRemovableEntitiesIds() = 0;
    // For testers: whatever is on the board counts.
    virtual void SetDebugRemoveAll(bool isOn) = 0;
};

}  // namespace game
