#pragma once

#include <string>
#include <vector>

namespace game {

// What the removing mode lets the player remove.
class IRemovableEntities {
public:
    virtual ~IRemovableEntities() = default;

    // The ids of configs.
    virtual std::vector<std::string> GetRemovableEntitiesIds() = 0;
    // For testers: everything on the board can be removed.
    virtual void SetDebugRemoveAll(bool isOn) = 0;
};

}  // namespace game
