#pragma once

#include <memory>
#include <vector>

#include "engine/container/injected.h"
#include "engine/events/event.h"
#include "engine/tasks/task.h"
#include "liveops/events/mini/i_mini_live_ops_presenter.h"
#include "ui/counters/shown_wallet.h"

namespace game {

class GameAction;
class GameState;
class IGameSequenceService;
class PlayerPace;
class RewardsPopupHelper;
class UIAnimationsManager;
class UIService;
struct RewardObject;

class MiniLiveOpsPresenter final : public IMiniLiveOpsPresenter, public engine::Tracked {
public:
    MiniLiveOpsPresenter(UIService& ui, const IGameSequenceService& sequencer, const PlayerPace& player,
                         UIAnimationsManager& flights, RewardsPopupHelper& rewardWindows, ShownWallet& wallet,
                         GameState& state)
        : _ui(ui),
          _sequencer(sequencer),
          _player(player),
          _flights(flights),
          _rewardWindows(rewardWindows),
          _wallet(wallet),
          _state(state) {}

    void QueueWindow(const MiniLiveOpsProcessor& event) override;
    void ShowPoints(const MiniLiveOpsProcessor& event, int points) override;
    void ShowLevelRewards(MiniLiveOpsProcessor& event, RewardEntries rewards) override;

private:
    struct Prize {
        ShownWallet::Withheld Rewards;
        std::shared_ptr<RewardObject> Gift;  // null when no board item is among them
    };

    std::shared_ptr<GameAction> Request(const MiniLiveOpsProcessor& event);
    // Shows all waiting prizes in one window, once the player has closed his windows and pauses.
    engine::Task<> HandOverPrizes();

    UIService& _ui;
    const IGameSequenceService& _sequencer;
    const PlayerPace& _player;
    UIAnimationsManager& _flights;
    RewardsPopupHelper& _rewardWindows;
    ShownWallet& _wallet;
    GameState& _state;
    std::vector<Prize> _waitingPrizes;
};

}  // namespace game
