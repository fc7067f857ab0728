#pragma once

#include <memory>
#include <optional>

#include "engine/tasks/task.h"

namespace game {

class Area;

// What the player does to the twisted park: clears and heals it, area by area. An area is null where there is none.
class ITwistedAreaServiceAdapter {
public:
    virtual ~ITwistedAreaServiceAdapter() = default;

    virtual bool IsAllAreasHealed() const = 0;
    virtual void SetAllAreasHealed(bool isHealed) = 0;

    // Or leads to the harbor, where its tools come from.
    virtual void UnlockNextArea() = 0;
    virtual engine::Task<> LockUnhealedAreas() = 0;
    // Pays for the next area, heals it and shows how. False when that can't be done.
    virtual bool TryHealNextArea() = 0;
    // The next area is cleared, and its price is there.
    virtual bool CanHealNextArea() const = 0;

    virtual std::shared_ptr<Area> GetNextAreaToUnlock() const = 0;
    // Null also while the next unhealed area is still locked.
    virtual std::shared_ptr<Area> TryGetNextAreaToHeal() const = 0;
    virtual std::shared_ptr<Area> GetNextUnhealedArea() const = 0;

    // Refreshes the look of the park's sources.
    virtual void UpdateAreaVisual() = 0;
    // The price of the next heal; none once all is healed.
    virtual std::optional<int> TryGetHealItemsToHealAmount() const = 0;
};

}  // namespace game
