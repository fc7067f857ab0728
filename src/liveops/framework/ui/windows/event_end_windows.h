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

// Tells that an event is over.
class LiveOpsEndViewModel final : public AnimatedWindowBase {
public:
    void SetVisual(LiveOpsType visualType) { _decor->Init(visualType); }

    RECORD_FROM(AnimatedWindowBase, LiveOpsEndViewModel, _decor)

private:
    engine::Ref<LiveOpsWindowDecorViewModel> _decor;
};

}  // namespace game
