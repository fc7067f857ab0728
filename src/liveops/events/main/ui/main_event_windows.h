#pragma once

#include <memory>

#include "framework/rewards/reward_entry.h"
#include "liveops/events/main/i_main_event_windows.h"

namespace game {

class BattlePassProcessor;
class ExplorationRewardActions;
class GameState;
class UIService;
class IUiManager;
struct GameEntityConfig;
struct MainLiveOpsConfig;
struct RewardObject;

class MainEventWindows final : public IMainEventWindows {
public:
    MainEventWindows(UIService& ui, IUiManager& windows, GameState& state, ExplorationRewardActions& finds)
        : _ui(ui), _windows(windows), _state(state), _finds(finds) {}

    void ShowChainReward(const MainLiveOpsConfig& event, const GameEntityConfig& lastItem,
                         std::shared_ptr<RewardObject> items) override;
    void ShowRecord(const MainLiveOpsConfig& event, RewardEntries rewards,
                    std::shared_ptr<RewardObject> items) override;
    void ShowEnd(const MainLiveOpsConfig& event) override;
    void CollectFind(const std::string& entityId) override;
    void ShowPassItems(BattlePassProcessor& pass) override;

private:
    UIService& _ui;
    IUiManager& _windows;
    GameState& _state;
    ExplorationRewardActions& _finds;
};

}  // namespace game
