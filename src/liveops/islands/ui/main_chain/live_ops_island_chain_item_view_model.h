/*
 * An item of the chain pairs bound values, its id and icon, with two plain flags that others read
 * to choose between the closed, opened and opening looks.
 */
#pragma once

#include <string>

#include "liveops/framework/ui/exploration/exploration_item.h"

// One item of an island's main chain, below a sticker until it is found.
namespace game {

class LiveOpsIslandChainItemAnimator final : public ExplorationItemAnimator {
    RECORD_FROM(ExplorationItemAnimator, LiveOpsIslandChainItemAnimator, _starAnimator)

private:
    void OnPlayOpen() override;

    engine::Ref<engine::Animator> _starAnimator;
};

class LiveOpsIslandChainItemViewModel final : public ViewModelBehaviour {
public:
    engine::Ref<LiveOpsIslandChainItemAnimator> Animator;
    engine::Property<std::string> EntityID{this};
    engine::Property<std::string> IconPath{this};
    // Both flags are copied once in Init, so an item that was new at that moment still counts as
    // new after its reward has been collected.
    bool IsExplored = false;
    bool IsCollected = false;

    void Init(std::string entityId, bool isExplored, bool isCollected, std::string iconPath);

    BOUND(EntityID, IconPath)
    RECORD_FROM(ViewModelBehaviour, LiveOpsIslandChainItemViewModel, Animator)
};

}  // namespace game
