#pragma once

#include <string>

#include "engine/binding/property.h"
#include "engine/scene/ref.h"
#include "ui/counters/shown_wallet.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class GameEntity;
class IConfigManager;
class PopupRewardsAnimator;
class RewardList;

// Shows a finished house and its rewards, which have been granted already.
class HouseBuiltPopupViewModel : public AnimatedWindowBase {
public:
    engine::Property<std::string> Icon{this};
    engine::Property<std::string> Name{this};  // a text's key

    void Construct(IConfigManager& configs) { _configs = &configs; }
    void SetEntity(const GameEntity& house, ShownWallet::Withheld rewards);

    BOUND(Icon, Name)
    RECORD_FROM(AnimatedWindowBase, HouseBuiltPopupViewModel, _rewards, popupRewardsAnimator)

private:
    void OnBeforeClose() override;

    engine::Ref<RewardList> _rewards;  // its tiles are ShipRewardViewModelBehaviour
    engine::Ref<PopupRewardsAnimator> popupRewardsAnimator;
    IConfigManager* _configs = nullptr;
};

}  // namespace game
