#pragma once

#include <span>

#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

// What events tell of the running level. As it stands it gives the answers for the time without a level.
class IAnalyticsFacts {
public:
    virtual ~IAnalyticsFacts() = default;

    virtual std::span<const EntityPtr> BoardEntities() const { return {}; }
    // Those that the player can use, without what static buildings cover.
    virtual int UsableCells() const { return 0; }
    virtual int EmptyCells() const { return 0; }
    virtual bool IsFreeEnergy() const { return false; }
    virtual bool IsBoostedProduction() const { return false; }
    virtual int UnfinishedProgressQuests() const { return 0; }

    // What the wallet holds of each family; ids of which it holds none are left out.
    virtual RewardEntries HeldIngredients() const { return {}; }
    virtual RewardEntries HeldGoods() const { return {}; }
    virtual RewardEntries HeldTools() const { return {}; }
    // Every ingredient, with amounts of 0 too.
    virtual RewardEntries AllIngredients() const { return {}; }
};

}  // namespace game
