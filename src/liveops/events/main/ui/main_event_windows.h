#pragma once

#include <memory>

#include "framework/rewards/reward_entry.h"
#include "liveops/events/main/i_main_event_windows.h"

namespace game {

enum class NewsKind;
class BattlePassProcessor;
class ExplorationRewardActions;
class GameAction;
class GameState;
class IConfigManager;
class IObsoleteEntitiesService;
class IUiManager;
class News;
class ShownWallet;
class UIService;
struct GameEntityConfig;
struct MainLiveOpsConfig;
struct RewardObject;

class MainEventWindows final : public IMainEventWindows {
public:
    MainEventWindows(UIService& ui, IUiManager& windows, GameState& state, ExplorationRewardActions& finds,
                     ShownWallet& wallet, const IConfigManager& configs, const IObsoleteEntitiesService& obsolete,
                     News& news);

    void ShowChainReward(const MainLiveOpsConfig& event, std::shared_ptr<RewardObject> items) override;
    void ShowRecord(const MainLiveOpsConfig& event, RewardEntries rewards,
                    std::shared_ptr<RewardObject> items) override;
    void ShowEnd(const MainLiveOpsConfig& event, RewardEntries given) override;
    RewardEntry CollectFind(const std::string& entityId) override;
    void ShowPassItems(BattlePassProcessor& pass) override;

private:
    using Gift = std::shared_ptr<RewardObject>;
    using Show = std::shared_ptr<GameAction> (MainEventWindows::*)(const MainLiveOpsConfig& event, Gift items);

    // After a restart of the game, the items for the board lie there already.
    void TellBy(NewsKind kind, Show show);
    std::shared_ptr<GameAction> ShowChain(const MainLiveOpsConfig& event, Gift items);
    std::shared_ptr<GameAction> QueueRecord(const MainLiveOpsConfig& event, Gift items);
    std::shared_ptr<GameAction> SayFarewell(const MainLiveOpsConfig& event, Gift items);

    UIService& _ui;
    IUiManager& _windows;
    GameState& _state;
    ExplorationRewardActions& _finds;
    ShownWallet& _wallet;
    const IConfigManager& _configs;
    const IObsoleteEntitiesService& _obsolete;
    News& _news;
};

}  // namespace game
