#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/tasks/task.h"

namespace game {

class Area;

// Which area of the twisted park is next to be cleared and healed, and how that is done. The order of the park is that
// of its configs. An area is null where there is none.
class ITwistedAreaService {
public:
    struct UnlockResult {
        std::shared_ptr<game::Area> Area;  // the next one, unlocked or not
        bool IsUnlocked = false;
    };

    virtual ~ITwistedAreaService() = default;

    // Those of the loaded level.
    virtual std::vector<std::shared_ptr<Area>> Areas() const = 0;
    virtual bool IsAllAreasHealed() const = 0;
    virtual void SetAllAreasHealed(bool isHealed) = 0;

    virtual UnlockResult TryUnlockNextArea() = 0;
    // Whatever was cleared but not healed grows over again. Yields the config ids of those areas.
    virtual engine::Task<std::vector<std::string>> LockUnhealedAreas() = 0;
    virtual void HealNextArea() = 0;

    virtual std::shared_ptr<Area> GetNextAreaToUnlock() const = 0;
    // Null also while the next unhealed area is still locked.
    virtual std::shared_ptr<Area> TryGetNextAreaToHeal() const = 0;
    virtual std::shared_ptr<Area> GetNextUnhealedArea() const = 0;
};

}  // namespace game
