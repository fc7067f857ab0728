#pragma once

#include <memory>

#include "engine/scene/ref.h"
#include "features/air_ships/air_ships.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class AirShipView;
class GameState;
class IConfigManager;
class PaidIslandRewardsAnimator;
class PopupRewardsAnimator;
class RewardList;
class RewardObjectUIController;

// The parcel that an airship has brought; what it holds has been granted. The airship leaves when the window closes.
class PaidIslandRewardsViewModel final : public AnimatedWindowBase {
public:
    void Construct(const GameState& state, const IConfigManager& configs) {
        _state = &state;
        _configs = &configs;
    }
    void SetData(const AirShipRewardResult& brought, engine::Ref<AirShipView> airShip);
    // A tap anywhere: opens the parcel, shows the rest, closes.
    void UpdateState();

    BOUND(UpdateState)
    RECORD_FROM(AnimatedWindowBase, PaidIslandRewardsViewModel, _rewards, _bestReward, _parcel, _flights, _gift)

private:
    void OnBeforeClose() override;
    void OnWindowClose() override;

    engine::Ref<RewardList> _rewards;
    engine::Ref<RewardList> _bestReward;
    engine::Ref<PaidIslandRewardsAnimator> _parcel;
    engine::Ref<PopupRewardsAnimator> _flights;
    engine::Ref<RewardObjectUIController> _gift;

    const GameState* _state = nullptr;
    const IConfigManager* _configs = nullptr;
    std::shared_ptr<RewardObject> _items;
    engine::Ref<AirShipView> _airShip;
    RewardRarity _rarestReward = RewardRarity::Common;
};

}  // namespace game
