#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/tasks/task.h"

namespace game {

class Area;

// Knows which area of the twisted park is to be cleared or healed next, and does it. The areas have the order of the
// configs. Functions return a null area when there is none.
class ITwistedAreaService {
public:
    struct UnlockResult {
        std::shared_ptr<game::Area> Area;  // the next one, even if it couldn't be unlocked
        bool IsUnlocked = false;
    };

    virtual ~ITwistedAreaService() = default;

    // The park's areas on the loaded map.
    virtual std::vector<std::shared_ptr<Area>> Areas() const = 0;
    virtual bool IsAllAreasHealed() const = 0;
    virtual void SetAllAreasHealed(bool isHealed) = 0;

    virtual UnlockResult TryUnlockNextArea() = 0;
    // Lets areas that were cleared but not healed grow over again. Returns the config ids of those areas.
    virtual engine::Task<std::vector<std::string>> LockUnhealedAreas() = 0;
    virtual void HealNextArea() = 0;

    virtual std::shared_ptr<Area> GetNextAreaToUnlock() const = 0;
    // Also null while the next area to heal is still locked.
    virtual std::shared_ptr<Area> TryGetNextAreaToHeal() const = 0;
    virtual std::shared_ptr<Area> GetNextUnhealedArea() const = 0;
};

}  // namespace game
