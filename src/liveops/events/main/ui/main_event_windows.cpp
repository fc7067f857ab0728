#include "liveops/events/main/ui/main_event_windows.h"

#include <memory>

#include "board/entities/entity_lists.h"
#include "economy/reward_objects/gifts.h"
#include "features/progression/battle_pass/battle_pass_processor.h"
#include "features/progression/battle_pass/ui/battle_pass_animator.h"
#include "features/progression/battle_pass/ui/battle_pass_view_model.h"
#include "features/progression/battle_pass/ui/variants/custom_battle_pass_view_model.h"
#include "features/progression/items_book/ui/exploration_reward_actions.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "liveops/framework/records/ui/record_window_view_model.h"
#include "liveops/framework/ui/windows/event_end_windows.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/constants.h"
#include "simulation/rewards/reward_object.h"
#include "ui/counters/shown_wallet.h"
#include "ui/rewards/reward_object_ui_controller.h"
#include "ui/sequence/news.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

namespace {
constexpr int kChainPriority = Constants::UI::kLevel + 50;
}  // namespace

MainEventWindows::MainEventWindows(UIService& ui, IUiManager& windows, GameState& state,
                                   ExplorationRewardActions& finds, ShownWallet& wallet, const IConfigManager& configs,
                                   const IObsoleteEntitiesService& obsolete, News& news)
    : _ui(ui),
      _windows(windows),
      _state(state),
      _finds(finds),
      _wallet(wallet),
      _configs(configs),
      _obsolete(obsolete),
      _news(news) {
    TellBy(NewsKind::EventChain, &MainEventWindows::ShowChain);
    TellBy(NewsKind::Record, &MainEventWindows::QueueRecord);
    TellBy(NewsKind::FairEnd, &MainEventWindows::SayFarewell);
}

void MainEventWindows::TellBy(NewsKind kind, Show show) {
    _news.TellBy(kind, [this, show](const std::string& id) {
        const auto* event = _configs.Get<MainLiveOpsConfig>(id);
        return event ? (this->*show)(*event, nullptr) : nullptr;
    });
}

void MainEventWindows::ShowChainReward(const MainLiveOpsConfig& event, std::shared_ptr<RewardObject> items) {
    _news.Tell(NewsKind::EventChain, event.Id, [&](const std::string&) { return ShowChain(event, std::move(items)); });
}

GameActionPtr MainEventWindows::ShowChain(const MainLiveOpsConfig& event, std::shared_ptr<RewardObject> items) {
    const auto* chain = _configs.Get<EntityChainConfig>(event.ChainID);
    const auto* lastItem = chain ? _configs.Get<GameEntityConfig>(chain->Entities.back()) : nullptr;
    if (!lastItem) return nullptr;
    auto paid = _wallet.Withhold(CombineResources(event.FinalGeneratorRewardIDs, event.FinalGeneratorCounts));
    auto fill = [&event, lastItem, items, paid](FinalGeneratorRewardViewModel& window) mutable {
        window.SetData(event.FinalGeneratorRewardIDs, event.FinalGeneratorCounts, items, std::exchange(paid, {}));
        window.SetVisual(*lastItem, event.Type);
    };
    return _ui.ShowWindow<FinalGeneratorRewardViewModel>(std::move(fill), kChainPriority);
}

void MainEventWindows::ShowRecord(const MainLiveOpsConfig& event, RewardEntries rewards,
                                  std::shared_ptr<RewardObject> items) {
    _news.KeepPrize(NewsKind::Record, event.Id, rewards);
    _news.Tell(NewsKind::Record, event.Id, [&](const std::string&) { return QueueRecord(event, std::move(items)); });
}

GameActionPtr MainEventWindows::QueueRecord(const MainLiveOpsConfig& event, Gift items) {
    const RewardEntries& rewards = _news.PrizeOf(NewsKind::Record, event.Id);
    auto fill = [&event, rewards, items, paid = _wallet.Withhold(rewards)](RecordWindowViewModel& window) mutable {
        window.SetData(rewards, items, std::exchange(paid, {}));
        window.UpdateVisual(event.RecordID, event.Type);
    };
    return _ui.ShowWindow<RecordWindowViewModel>(fill, Constants::UI::kReward);
}

void MainEventWindows::ShowEnd(const MainLiveOpsConfig& event, RewardEntries given) {
    _news.KeepPrize(NewsKind::FairEnd, event.Id, given);
    _news.Tell(NewsKind::FairEnd, event.Id);
}

GameActionPtr MainEventWindows::SayFarewell(const MainLiveOpsConfig& event, Gift) {
    const RewardEntries& given = _news.PrizeOf(NewsKind::FairEnd, event.Id);
    auto fill = [this, &event, given, paid = _wallet.Withhold(given)](LiveOpsEndViewModel& window) mutable {
        window.SetData(given, nullptr, std::exchange(paid, {}));
        window.HasLeftovers = FirstWhere(_state, [this](const GameEntity& entity) {
                                  return _obsolete.IsEntityObsolete(entity);
                              }) != nullptr;
        window.SetVisual(event.Type);
    };
    GameActionPtr farewell = _ui.ShowWindow<LiveOpsEndViewModel>(fill, Constants::UI::kSpecial);
    farewell->Topic = event.Id;
    farewell->Haste = Haste::Urgent;  // must be shown before the next event's first window
    return farewell;
}

RewardEntry MainEventWindows::CollectFind(const std::string& entityId) {
    _finds.CollectEntityExplorationReward(entityId, nullptr).Forget();
    return _finds.RewardOf(entityId);
}

void MainEventWindows::ShowPassItems(BattlePassProcessor& pass) {
    std::shared_ptr<RewardObject> items = pass.RewardObject();
    auto& window = _windows.InstanceOf<CustomBattlePassViewModel>();
    if (window.Owner().IsActive() && !window.IsClosing) {
        RewardObjectUIController& gift = *window.Content().Animator()->RewardObjectController;
        if (!gift.CachedRewardObject) gift.CacheRewardObject(std::move(items));
        return;
    }
    ShowGift(_state, std::move(items));
    pass.ResetRewardObject();
}

}  // namespace game
