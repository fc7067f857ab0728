/*
 * Passes what is known about one chain item to its view, and adds a star trigger to the item's
 * opening animation.
 */
#include "liveops/islands/ui/main_chain/live_ops_island_chain_item_view_model.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::LiveOpsIslandChainItemAnimator)
DEFINE_COMPONENT(game::LiveOpsIslandChainItemViewModel)

namespace game {

void LiveOpsIslandChainItemAnimator::OnPlayOpen() { _starAnimator->SetTrigger("Unlock"); }

void LiveOpsIslandChainItemViewModel::Init(std::string entityId, bool isExplored, bool isCollected,
                                           std::string iconPath) {
    EntityID.SetAndNotify(std::move(entityId));
    IconPath.SetAndNotify(std::move(iconPath));
    // These two notify no binding; they are read directly when the chain is animated and its
    // rewards are gathered.
    IsExplored = isExplored;
    IsCollected = isCollected;
}

}  // namespace game
