#pragma once

#include <memory>
#include "engine/container/injected.h"
#include "engine/events/event.h"
#include "liveops/events/mini/i_mini_live_ops_presenter.h"

namespace game {

class IBoosterService;
class RewardsPopupHelper;
class UIAnimationsManager;
class UIService;
struct RewardObject;

class MiniLiveOpsPresenter final : public IMiniLiveOpsPresenter {
public:
    MiniLiveOpsPresenter(UIService& ui, UIAnimationsManager& flights, RewardsPopupHelper& rewardWindows,
                         IBoosterService& boosters)
        : _ui(ui), _flights(flights), _rewardWindows(rewardWindows), _boosters(boosters) {}

    void QueueWindow(const std::string& id) override;
    void ShowPoints(const MiniLiveOpsProcessor& event, int points) override;
    void ShowLevelRewards(MiniLiveOpsProcessor& event, RewardEntries rewards) override;

private:
    void OpenRewardWindows(RewardEntries rewards, const std::shared_ptr<RewardObject>& object);

    UIService& _ui;
    UIAnimationsManager& _flights;
    RewardsPopupHelper& _rewardWindows;
    const IBoosterService& _boosters;
};

}  // namespace game
