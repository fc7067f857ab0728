#pragma once

#include <memory>
#include <vector>

#include "engine/events/event.h"
#include "liveops/events/mini/i_mini_live_ops_presenter.h"
#include "ui/counters/shown_wallet.h"

namespace game {

class GameAction;
class GameState;
class RewardsPopupHelper;
class UIAnimationsManager;
class UIService;
struct RewardObject;

class MiniLiveOpsPresenter final : public IMiniLiveOpsPresenter {
public:
    MiniLiveOpsPresenter(UIService& ui, UIAnimationsManager& flights, RewardsPopupHelper& rewardWindows,
                         ShownWallet& wallet, GameState& state)
        : _ui(ui), _flights(flights), _rewardWindows(rewardWindows), _wallet(wallet), _state(state) {}

    void QueueWindow(const MiniLiveOpsProcessor& event) override;
    void ShowPoints(const MiniLiveOpsProcessor& event, int points) override;
    void ShowLevelRewards(MiniLiveOpsProcessor& event, RewardEntries rewards) override;

private:
    struct Prize {
        ShownWallet::Withheld Rewards;
        std::shared_ptr<RewardObject> Gift;  // null when no board item is among them
    };

    std::shared_ptr<GameAction> Request(const MiniLiveOpsProcessor& event);
    // Shows all waiting prizes in one window.
    void HandOverPrizes();

    UIService& _ui;
    UIAnimationsManager& _flights;
    RewardsPopupHelper& _rewardWindows;
    ShownWallet& _wallet;
    GameState& _state;
    std::vector<Prize> _waitingPrizes;
};

}  // namespace game
