#pragma once

#include <memory>
#include <span>

#include "ui/counters/shown_wallet.h"
#include "ui/rewards/reward_list.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class PopupRewardsAnimator;
class RewardObjectUIController;
struct RewardObject;

// A window that lists rewards which have been granted already. Its template starts from windows/live_ops/reward_window.
class BaseRewardWindowViewModel : public AnimatedWindowBase {
public:
    // When the window closes, currencies fly to their counters, and the board items of rewardObject, which may be null,
    // drop onto the board.
    void SetData(std::span<const RewardEntry> rewards, std::shared_ptr<RewardObject> rewardObject,
                 ShownWallet::Withheld paidBefore = {});
    void SetData(std::span<const std::string> rewardIds, std::span<const int> rewardCounts,
                 std::shared_ptr<RewardObject> rewardObject, ShownWallet::Withheld paidBefore = {});
    const RewardTiles& Rewards() const { return _rewards->Tiles(); }

    RECORD_FROM(AnimatedWindowBase, BaseRewardWindowViewModel, _rewards, _rewardsAnimator, _rewardObjectUIController)

protected:
    void OnBeforeClose() override;

private:
    engine::Ref<RewardList> _rewards;
    engine::Ref<PopupRewardsAnimator> _rewardsAnimator;
    engine::Ref<RewardObjectUIController> _rewardObjectUIController;
};

}  // namespace game
