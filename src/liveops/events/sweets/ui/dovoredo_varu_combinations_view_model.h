#pragma once

#include <string>
#include <vector>

#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class IConfigManager;
class LiveOpsWindowCloser;

// What one symbol pays: for one reel, or for all of them.
class CombinationViewModel final : public ViewModelBehaviour {
public:
    engine::Property<int> Reward{this};

    void Construct(IConfigManager& configs) { _configs = &configs; }
    void Init();

    BOUND(Reward)
    RECORD_FROM(ViewModelBehaviour, CombinationViewModel, _rewardId, _isCombo)

private:
    std::string _rewardId;  // a symbol
    bool _isCombo = false;
    const IConfigManager* _configs = nullptr;
};

// The list of what the reels pay, with the multiplier 1.
class DovoredoVaruCombinationsViewModel final : public AnimatedWindowBase {
public:
    void Init(const std::string& liveOpsId);

    RECORD_FROM(AnimatedWindowBase, DovoredoVaruCombinationsViewModel, _closer, _combinations)

private:
    engine::Ref<LiveOpsWindowCloser> _closer;
    std::vector<engine::Ref<CombinationViewModel>> _combinations;
};

}  // namespace game
