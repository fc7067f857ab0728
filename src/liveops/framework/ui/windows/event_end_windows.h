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

    // The config is that of the chain's last item.
    void SetVisual(const GameEntityConfig& config, LiveOpsType visualType);

    BOUND(GeneratorId, GeneratorIcon)
    RECORD_FROM(BaseRewardWindowViewModel, FinalGeneratorRewardViewModel, _decor)

private:
    engine::Ref<LiveOpsWindowDecorViewModel> _decor;
};

// Tells the player that an event is over, and lists what he hadn't claimed.
class LiveOpsEndViewModel final : public BaseRewardWindowViewModel {
public:
    engine::Property<bool> HasRewards{this};
    engine::Property<bool> HasLeftovers{this};  // items on the board that can be exchanged

    void SetVisual(LiveOpsType visualType);

    BOUND(HasRewards, HasLeftovers)
    RECORD_FROM(BaseRewardWindowViewModel, LiveOpsEndViewModel, _decor)

private:
    engine::Ref<LiveOpsWindowDecorViewModel> _decor;
};

}  // namespace game
