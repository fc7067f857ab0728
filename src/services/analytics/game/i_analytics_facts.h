#pragma once

#include <span>

#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

// What events tell about the loaded map. This base class returns the values for the time without a map.
class IAnalyticsFacts {
public:
    virtual ~IAnalyticsFacts() = default;

    virtual std::span<const EntityPtr> BoardEntities() const { return {}; }
    // The number of cells that the player can use, without those below static buildings.
    virtual int UsableCells() const { return 0; }
    virtual int EmptyCells() const { return 0; }
    virtual bool IsFreeEnergy() const { return false; }
    virtual bool IsBoostedProduction() const { return false; }
    virtual int UnfinishedProgressQuests() const { return 0; }

    // What the wallet contains of each group. Ids with an amount of 0 are left out.
    virtual RewardEntries HeldIngredients() const { return {}; }
    virtual RewardEntries HeldGoods() const { return {}; }
    virtual RewardEntries HeldTools() const { return {}; }
    // All ingredients, even those with an amount of 0.
    virtual RewardEntries AllIngredients() const { return {}; }
};

}  // namespace game
