#pragma once

#include <memory>
#include <span>

#include "ui/rewards/reward_list.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class RewardObjectUIController;
struct RewardObject;

// A window that lists rewards which are granted already. Its template starts from windows/live_ops/reward_window.
class BaseRewardWindowViewModel : public AnimatedWindowBase {
public:
    // The reward object, which may be null, drops onto the board when the window closes.
    void SetData(std::span<const RewardEntry> rewards, std::shared_ptr<RewardObject> rewardObject);
    void SetData(std::span<const std::string> rewardIds, std::span<const int> rewardCounts,
                 std::shared_ptr<RewardObject> rewardObject);
    const RewardTiles& Rewards() const { return _rewards->Tiles(); }

    RECORD_FROM(AnimatedWindowBase, BaseRewardWindowViewModel, _rewards, _rewardObjectUIController)

protected:
    void OnBeforeClose() override;

private:
    engine::Ref<RewardList> _rewards;
    engine::Ref<RewardObjectUIController> _rewardObjectUIController;
};

}  // namespace game
