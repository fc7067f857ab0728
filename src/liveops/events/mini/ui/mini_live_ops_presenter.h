#pragma once

#include <memory>

#include "engine/container/injected.h"
#include "engine/events/event.h"
#include "engine/tasks/task.h"
#include "liveops/events/mini/i_mini_live_ops_presenter.h"
#include "ui/counters/shown_wallet.h"

namespace game {

class GameState;
class IBoosterService;
class IGameSequenceService;
class RewardsPopupHelper;
class UIAnimationsManager;
class UIService;
struct RewardObject;

class MiniLiveOpsPresenter final : public IMiniLiveOpsPresenter, public engine::Tracked {
public:
    MiniLiveOpsPresenter(UIService& ui, const IGameSequenceService& sequencer, UIAnimationsManager& flights,
                         RewardsPopupHelper& rewardWindows, IBoosterService& boosters, ShownWallet& wallet,
                         const GameState& state)
        : _ui(ui),
          _sequencer(sequencer),
          _flights(flights),
          _rewardWindows(rewardWindows),
          _boosters(boosters),
          _wallet(wallet),
          _state(state) {}

    void QueueWindow(const std::string& id) override;
    void ShowPoints(const MiniLiveOpsProcessor& event, int points) override;
    void ShowLevelRewards(MiniLiveOpsProcessor& event, RewardEntries rewards) override;

private:
    // Once the player has put down what he drags, and closed his windows.
    engine::Task<> OpenRewardWindows(ShownWallet::Withheld prize, std::shared_ptr<RewardObject> object);

    UIService& _ui;
    const IGameSequenceService& _sequencer;
    UIAnimationsManager& _flights;
    RewardsPopupHelper& _rewardWindows;
    const IBoosterService& _boosters;
    ShownWallet& _wallet;
    const GameState& _state;
};

}  // namespace game
