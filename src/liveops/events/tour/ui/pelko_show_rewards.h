/*
 * Declares the view models that show rewards in the tour: a slot for one reward, a layout of slots
 * over a step, and the closing reward window. A step owns several layouts and uses the one whose
 * slot counts equal its rewards.
 */
#pragma once

#include <span>
#include <string>
#include <vector>

#include "economy/currencies/entity_rewards.h"
#include "engine/binding/property.h"
#include "engine/render/draw_sprite.h"
#include "engine/scene/ref.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/framework/ui/windows/base_reward_window_view_model.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IConfigManager;

class PelkoShowStepRewardViewModel final : public ViewModelBehaviour {
public:
    engine::Property<std::string> ID{this};
    engine::Property<std::string> Icon{this};
    engine::Property<int> Amount{this};

    BOUND(ID, Icon, Amount)
    RECORD_FROM(ViewModelBehaviour, PelkoShowStepRewardViewModel)
};

// Arranges this many currencies and items over a step.
class PelkoShowRewardPlaceholderViewModel final : public ViewModelBehaviour {
public:
    // Their sizes decide which rewards the layout accepts, and their order is the order of
    // filling.
    std::vector<engine::Ref<PelkoShowStepRewardViewModel>> CurrencyRewards, EntityRewards;

    bool Fits(std::span<const RewardEntry> rewards) const;
    void Fill(std::span<const RewardEntry> rewards, const IConfigManager& configs);
    // Switches only the slots; the layout's own object stays as it is.
    void ToggleRewardsActive(bool isActive);

    RECORD_FROM(ViewModelBehaviour, PelkoShowRewardPlaceholderViewModel, CurrencyRewards, EntityRewards)
};

// What the end of the road pays.
class PelkoShowFinalRewardViewModel final : public BaseRewardWindowViewModel {
    RECORD_FROM(BaseRewardWindowViewModel, PelkoShowFinalRewardViewModel)
};

// Counts by resource id, so two entries of the same currency count as two.
int CountCurrencies(std::span<const RewardEntry> rewards);

}  // namespace game
