#pragma once

#include "liveops/framework/ui/windows/base_reward_window_view_model.h"
#include "liveops/framework/ui/windows/live_ops_decor.h"

namespace game {

struct GameEntityConfig;

// The reward for finishing a main event's chain.
class FinalGeneratorRewardViewModel final : public BaseRewardWindowViewModel {
public:
    engine::Property<std::string> GeneratorId{this};
    engine::Property<std::string> GeneratorIcon{this};

    // With the last item of the chain.
    void SetVisual(const GameEntityConfig& config, LiveOpsType visualType);

    BOUND(GeneratorId, GeneratorIcon)
    RECORD_FROM(BaseRewardWindowViewModel, FinalGeneratorRewardViewModel, _decor)

private:
    engine::Ref<LiveOpsWindowDecorViewModel> _decor;
};

// Tells that an event is over, and what the player had still to take.
class LiveOpsEndViewModel final : public BaseRewardWindowViewModel {
public:
    engine::Property<bool> HasRewards{this};
    engine::Property<bool> HasLeftovers{this};  // on the board, to be traded in

    void SetVisual(LiveOpsType visualType);

    BOUND(HasRewards, HasLeftovers)
    RECORD_FROM(BaseRewardWindowViewModel, LiveOpsEndViewModel, _decor)

private:
    engine::Ref<LiveOpsWindowDecorViewModel> _decor;
};

}  // namespace game
