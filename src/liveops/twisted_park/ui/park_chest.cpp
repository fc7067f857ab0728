/*
 * Hands reward items to the chest, directly if its view exists, otherwise through its cache.
 */
#include "liveops/twisted_park/ui/park_chest.h"

#include "engine/scene/object.h"
#include "ui/rewards/reward_object_ui_controller.h"

namespace game {

void CollectInChest(RewardObjectUIController& chest, const std::shared_ptr<RewardObject>& items) {
    if (!items) return;
    if (chest.View) {
        if (chest.RewardObject() != items) chest.CreateView(items);
        return;
    }
    // Runs before the new object is cached, while the old one is still held.
    if (chest.CachedRewardObject && chest.CachedRewardObject != items) chest.SpawnedCachedRewards();
    chest.CacheRewardObject(items);
}

}  // namespace game
