#pragma once

#include <string>

#include "ui/counters/shown_wallet.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class GameEntity;
class PopupRewardsAnimator;
class RewardList;

// Greets a character whom the player has just found, and shows the rewards for that, which have been granted already.
class CharacterExploredPopupViewModel : public AnimatedWindowBase {
public:
    std::string Icon;
    std::string Name;
    std::string Description;

    void Init(const GameEntity& character, ShownWallet::Withheld rewards);

    BOUND(Icon, Name, Description)
    RECORD_FROM(AnimatedWindowBase, CharacterExploredPopupViewModel, _rewards, popupRewardsAnimator)

private:
    void OnBeforeClose() override;

    engine::Ref<RewardList> _rewards;
    engine::Ref<PopupRewardsAnimator> popupRewardsAnimator;
};

}  // namespace game
