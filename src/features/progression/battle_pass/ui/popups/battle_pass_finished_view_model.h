#pragma once

#include "ui/windows/animated_window_base.h"

namespace game {

class DecorationViewModel;
class ILiveOpsIslandsService;
struct LiveOpsIslandColorMapLevelSettings;

// Shows the final reward, which has been paid. While an event island runs, the window has its colours.
class BattlePassFinishedViewModel final : public AnimatedWindowBase {
public:
    engine::Property<std::string> RewardIcon{this};
    engine::Property<bool> IsDecorated{this};

    void Construct(ILiveOpsIslandsService& islands, LiveOpsIslandColorMapLevelSettings& colors);
    void Init(std::string rewardIcon);

    BOUND(RewardIcon, IsDecorated)
    RECORD_FROM(AnimatedWindowBase, BattlePassFinishedViewModel, _decorations)

private:
    engine::Ref<DecorationViewModel> _decorations;
    const ILiveOpsIslandsService* _islands = nullptr;
    const LiveOpsIslandColorMapLevelSettings* _colors = nullptr;
};

}  // namespace game
