/*
 * Plays the chain in two passes: it first puts each item in its opened or closed state, then,
 * after a delay, opens the new ones one by one and finishes with the final reward.
 */
#include "liveops/islands/ui/main_chain/live_ops_island_main_chain_animator.h"

#include "engine/animation/animator.h"
#include "engine/scene/define_component.h"
#include "engine/tasks/wait.h"
#include "liveops/islands/ui/main_chain/live_ops_island_chain_item_view_model.h"

DEFINE_COMPONENT(game::LiveOpsIslandMainChainAnimator)

namespace game {

using namespace engine;

namespace {

bool IsNew(const LiveOpsIslandChainItemViewModel& item) { return item.IsExplored && !item.IsCollected; }

}  // namespace

void LiveOpsIslandMainChainAnimator::CancelAnimation() {
    if (_cancel) _cancel->Cancel();
}

Task<> LiveOpsIslandMainChainAnimator::Play(Items items) {
    Ref<LiveOpsIslandMainChainAnimator> self = this;
    // Cancelling must come first, since emplace replaces the source that the earlier run listens
    // to.
    CancelAnimation();
    CancelToken token = _cancel.emplace().Token();
    for (const auto& item : items) item->IsCollected ? item->Animator->PlayOpened() : item->Animator->PlayClosed();
    const LiveOpsIslandChainItemViewModel& last = *items.back();
    // Read before the first wait, because the item behind this reference may be destroyed while
    // the animation runs.
    bool isLastNew = IsNew(last);
    _finalRewardAnimator->SetTrigger(last.IsExplored && last.IsCollected ? "Unlocked" : "Locked");

    if (!co_await Seconds(_startDelay).ReturnEarlyOn(token) || !self) co_return;
    for (const auto& item : items) {
        if (!item || !IsNew(*item)) continue;
        item->Animator->PlayOpen();
        // The result of this wait is ignored, so a cancel shortens the pauses but the loop still
        // goes on to the remaining new items.
        co_await Seconds(_itemShowDelay).ReturnEarlyOn(token);
        if (!self) co_return;
    }
    if (!co_await Seconds(_lastRewardDelay).ReturnEarlyOn(token) || !self) co_return;
    if (isLastNew) _finalRewardAnimator->SetTrigger("Unlock");
}

}  // namespace game
