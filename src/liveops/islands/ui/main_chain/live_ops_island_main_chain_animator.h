#pragma once

#include <optional>
#include <vector>

#include "engine/scene/component.h"
#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"

namespace engine {
class Animator;
}

namespace game {

class LiveOpsIslandChainItemViewModel;

// Opens the items that were found since the window was last shown, one after another.
class LiveOpsIslandMainChainAnimator final : public engine::Component {
public:
    using Items = std::vector<engine::Ref<LiveOpsIslandChainItemViewModel>>;

    // Opens these items one after another; the last item of the chain has an additional animation.
    void StartPlay(Items items) { Play(std::move(items)).Forget(); }
    // Opens at once what hasn't been opened yet.
    void CancelAnimation();

    RECORD_FROM(engine::Component, LiveOpsIslandMainChainAnimator, _finalRewardAnimator, _startDelay, _itemShowDelay,
                _lastRewardDelay)

private:
    void OnDisabled() override { CancelAnimation(); }
    engine::Task<> Play(Items items);

    engine::Ref<engine::Animator> _finalRewardAnimator;
    float _startDelay = 0.4f;
    float _itemShowDelay = 0.5f;
    float _lastRewardDelay = 0.3f;
    std::optional<engine::CancelSource> _cancel;
};

}  // namespace game
