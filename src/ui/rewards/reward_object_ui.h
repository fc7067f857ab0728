#pragma once

#include "ui/view_models/view_model_behaviour.h"

namespace engine {
class Canvas;
}

namespace game {

// The badge that counts the rewards in a reward object.
class RewardObjectUI : public ViewModelBehaviour {
public:
    engine::Ref<engine::Canvas> Canvas;
    engine::Property<bool> ShowRewardCount{this};
    engine::Property<int> RewardCount{this};

    BOUND(ShowRewardCount, RewardCount)
    RECORD_FROM(ViewModelBehaviour, RewardObjectUI, Canvas)
};

}  // namespace game
