#pragma once

#include <memory>
#include <optional>

#include "engine/tasks/task.h"

namespace game {

class Area;

// What the player does in the twisted park: he clears and heals it, area by area. Functions return a null area when
// there is none.
class ITwistedAreaServiceAdapter {
public:
    virtual ~ITwistedAreaServiceAdapter() = default;

    virtual bool IsAllAreasHealed() const = 0;
    virtual void SetAllAreasHealed(bool isHealed) = 0;

    // If the player lacks the tools, it leads him to the harbor, where these come from.
    virtual void UnlockNextArea() = 0;
    virtual engine::Task<> LockUnhealedAreas() = 0;
    // Pays for the next area, heals it and shows that. False when the area can't be healed now.
    virtual bool TryHealNextArea() = 0;
    // Whether the next area is cleared, and the player has its price.
    virtual bool CanHealNextArea() const = 0;

    virtual std::shared_ptr<Area> GetNextAreaToUnlock() const = 0;
    // Also null while the next area to heal is still locked.
    virtual std::shared_ptr<Area> TryGetNextAreaToHeal() const = 0;
    virtual std::shared_ptr<Area> GetNextUnhealedArea() const = 0;

    // Updates the look of the park's sources.
    virtual void UpdateAreaVisual() = 0;
    // The price of healing the next area; empty when all are healed.
    virtual std::optional<int> TryGetHealItemsToHealAmount() const = 0;
};

}  // namespace game
