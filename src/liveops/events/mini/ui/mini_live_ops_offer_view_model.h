#pragma once

#include <vector>

#include "engine/graphics/sprite_ref.h"
#include "engine/math/color.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class MiniLiveOpsProcessor;
class OfferRewardIconHelper;
class RewardsPopupHelper;

// A slot for one of the offer's rewards.
class MiniLiveOpsOfferRewardViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsShowing{this};
    engine::Property<std::string> RewardSprite{this};
    engine::Property<int> RewardsCount{this};
    engine::Property<engine::SpriteRef> CurrencyIcons{this};

    void Construct(OfferRewardIconHelper& icons) { _icons = &icons; }
    // Without an id the slot is hidden.
    void Init(const std::string& rewardId, int count, engine::SpriteRef currencyIcon);

    BOUND(IsShowing, RewardSprite, RewardsCount, CurrencyIcons)
    RECORD_FROM(ViewModelBehaviour, MiniLiveOpsOfferRewardViewModel)

private:
    const OfferRewardIconHelper* _icons = nullptr;
};

// Shows as many of the offer's rewards as it has slots. All are granted.
class MiniLiveOpsOfferRewardsViewModel final : public ViewModelBehaviour {
public:
    std::vector<engine::Ref<MiniLiveOpsOfferRewardViewModel>> Rewards;

    void SetRewards(const MiniLiveOpsProcessor& event);
    RECORD_FROM(ViewModelBehaviour, MiniLiveOpsOfferRewardsViewModel, Rewards)
};

// The Lucky Hat: once a run it pays its rewards, and doubles all later points.
class MiniLiveOpsOfferViewModel final : public AnimatedWindowBase {
public:
    engine::Property<bool> RewardsIsShowing{this};
    engine::Property<engine::SpriteRef> CurrencySprite{this};
    engine::Property<engine::Color> RibbonsColor{this};

    void Construct(RewardsPopupHelper& rewardWindows) { _rewardWindows = &rewardWindows; }
    void Init(MiniLiveOpsProcessor& event);
    void Take();

    BOUND(RewardsIsShowing, CurrencySprite, RibbonsColor, Take)
    RECORD_FROM(AnimatedWindowBase, MiniLiveOpsOfferViewModel, _rewards)

private:
    void OnWindowClose() override;

    engine::Ref<MiniLiveOpsOfferRewardsViewModel> _rewards;
    RewardsPopupHelper* _rewardWindows = nullptr;
    MiniLiveOpsProcessor* _event = nullptr;
};

}  // namespace game
