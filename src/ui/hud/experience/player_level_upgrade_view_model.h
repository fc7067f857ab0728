#pragma once

#include <vector>

#include "engine/scene/template.h"
#include "ui/counters/shown_wallet.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class IConfigManager;
class PopupRewardsAnimator;
class RewardObjectUIController;
class ShipRewardViewModelBehaviour;
struct PlayerLevelConfig;

// Celebrates a new level and shows its rewards, which have been granted already.
class PlayerLevelUpgradeViewModel : public AnimatedWindowBase {
public:
    engine::Property<int> Level{this};
    std::vector<engine::Ref<ShipRewardViewModelBehaviour>> Rewards;

    void Construct(engine::Container& container, IConfigManager& configs);
    // The counters show these rewards only when the window closes. By then the player may be on another map.
    void SetData(const PlayerLevelConfig& level, ShownWallet::Withheld rewards);

    BOUND(Level)
    RECORD_FROM(AnimatedWindowBase, PlayerLevelUpgradeViewModel, rewardTemplate, rewardParent, popupRewardsAnimator,
                rewardObjectUIController)

private:
    void OnBeforeClose() override;
    void OnWindowClose() override;
    ShipRewardViewModelBehaviour& AddReward();
    bool UnlocksShip(const PlayerLevelConfig& level) const;

    engine::TemplateRef rewardTemplate;
    engine::Ref<engine::Object> rewardParent;
    engine::Ref<PopupRewardsAnimator> popupRewardsAnimator;
    engine::Ref<RewardObjectUIController> rewardObjectUIController;

    engine::Container* _container = nullptr;
    IConfigManager* _configs = nullptr;
};

}  // namespace game
