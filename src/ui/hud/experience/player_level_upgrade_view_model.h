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

// Celebrates a new level and shows what it brought. The rewards have been granted by then.
class PlayerLevelUpgradeViewModel : public AnimatedWindowBase {
public:
    engine::Property<int> Level{this};
    std::vector<engine::Ref<ShipRewardViewModelBehaviour>> Rewards;

    void Construct(engine::Container& container, IConfigManager& configs);
    // The rewards are what its counters still wait for. The player may have travelled on since.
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
