#pragma once

#include <memory>

#include "engine/container/injected.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/events/main/i_main_event_windows.h"

namespace game {

class BattlePassProcessor;
class ExplorationRewardActions;
class GameState;
class IGameSequenceService;
class IMainLiveOpsService;
class IUiManager;
class ShownWallet;
class UIService;
struct GameEntityConfig;
struct MainLiveOpsConfig;
struct RewardObject;

class MainEventWindows final : public IMainEventWindows {
public:
    MainEventWindows(UIService& ui, const IGameSequenceService& sequencer, IUiManager& windows, GameState& state,
                     ExplorationRewardActions& finds, ShownWallet& wallet,
                     engine::Lazy<IMainLiveOpsService> mainLiveOps)
        : _ui(ui),
          _sequencer(sequencer),
          _windows(windows),
          _state(state),
          _finds(finds),
          _wallet(wallet),
          _mainLiveOps(mainLiveOps) {}

    void ShowChainReward(const MainLiveOpsConfig& event, const GameEntityConfig& lastItem,
                         std::shared_ptr<RewardObject> items) override;
    void ShowRecord(const MainLiveOpsConfig& event, RewardEntries rewards,
                    std::shared_ptr<RewardObject> items) override;
    void ShowEnd(const MainLiveOpsConfig& event) override;
    void CollectFind(const std::string& entityId) override;
    void ShowPassItems(BattlePassProcessor& pass) override;

private:
    UIService& _ui;
    const IGameSequenceService& _sequencer;
    IUiManager& _windows;
    GameState& _state;
    ExplorationRewardActions& _finds;
    ShownWallet& _wallet;
    engine::Lazy<IMainLiveOpsService> _mainLiveOps;
};

}  // namespace game
