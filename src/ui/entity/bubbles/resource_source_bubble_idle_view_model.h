/*
 * Declares the bubble of an idle source, which combines two independent sets of values: usage,
 * written by UpdateProgress, and price, written by UpdateResources. Neither is refreshed by
 * itself, so the owner must call the matching method after a change.
 */
#pragma once

#include "framework/rewards/reward_entry.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class GameState;
class IConfigManager;
class IWallet;
class ProgressBar;

// Over an idle source: the uses that it has left, and the tools that the next one needs.
class ResourceSourceBubbleIdleViewModel : public ViewModelBehaviour {
public:
    engine::Property<float> UsageProgressCurrent{this};
    engine::Property<float> UsageProgressNext{this};
    engine::Property<bool> IsWithResources{this};
    engine::Property<bool> IsWithProgress{this};
    engine::Property<std::string> ResourceIcon{this};
    engine::Property<int> AvailableResources{this};
    engine::Property<int> RequiredResources{this};
    // The opposite of IsEnoughResources once UpdateResources has run, so a view can bind to either
    // without negating it.
    engine::Property<bool> IsNotEnoughResources{this};
    engine::Property<bool> IsEnoughResources{this};

    // Must come before UpdateResources, which uses all three pointers unchecked.
    void Construct(IWallet& wallet, GameState& state, const IConfigManager& configs);
    void Init(int maxLevel);
    void UpdateProgress(int currentLevel, int maxLevel);
    void UpdateResources(const RewardEntries& required);

    BOUND(UsageProgressCurrent, UsageProgressNext, IsWithResources, IsWithProgress, ResourceIcon, AvailableResources,
          RequiredResources, IsNotEnoughResources, IsEnoughResources)

private:
    // No method assigns it; it is part of the record below, and Init needs it to be set.
    engine::Ref<ProgressBar> _progressBar;
    IWallet* _wallet = nullptr;
    GameState* _state = nullptr;
    const IConfigManager* _configs = nullptr;

    RECORD_FROM(ViewModelBehaviour, ResourceSourceBubbleIdleViewModel, _progressBar)
};

}  // namespace game
