#include "liveops/islands/chains/live_ops_island_main_chain_handler.h"

#include <algorithm>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/buildings/i_decorating_service.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "liveops/islands/expeditions/expedition_commands.h"
#include "liveops/islands/island_rewards.h"
#include "liveops/islands/live_ops_island_context.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/island_configs.h"
#include "save/config/world/chain_configs.h"
#include "save/sections/expeditions_data.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

LiveOpsIslandMainChainHandler::LiveOpsIslandMainChainHandler(const game::ExpeditionConfig& expedition,
                                                             LiveOpsIslandContext& game)
    : _expedition(expedition), _game(game), _chain(*game.Configs.Get<EntityChainConfig>(expedition.MainChainID)) {}

void LiveOpsIslandMainChainHandler::Init() {
    ReadRewards();
    ValidateConfigs();
    if (_finalReward && _finalReward->RewardIDs.empty()) _finalReward = nullptr;
    _subscriptions.Dispose();
    _game.Events.Get<NewExploredEntityEvent>()
        .Subscribe([this](const std::string& id) { OnEntityExplored(id); })
        .AddTo(_subscriptions);
}

void LiveOpsIslandMainChainHandler::ReadRewards() {
    _rewards.clear();
    _finalReward = _fallbackReward = nullptr;
    for (const LiveOpsIslandRewardConfig* reward : _game.Configs.Get<LiveOpsIslandRewardConfig>()) {
        bool isOfLast = reward->EntityID == _chain.Entities.back();
        if (reward->RewardType == LiveOpsRewardType::MainChain) {
            if (std::ranges::count(_chain.Entities, reward->EntityID)) _rewards.push_back(reward);
        } else if (isOfLast && !_finalReward && reward->RewardType == LiveOpsRewardType::FinalMainChain) {
            _finalReward = reward;
        } else if (isOfLast && !_fallbackReward && reward->RewardType == LiveOpsRewardType::FallbackFinalMainChain) {
            _fallbackReward = reward;
        }
    }
}

void LiveOpsIslandMainChainHandler::ValidateConfigs() const {
    if (_rewards.size() != _chain.Entities.size())
        LogError(Format("[LiveOps Islands] Chain rewards count doesn't match: chain count={0}, rewards count={1}",
                        _chain.Entities.size(), _rewards.size()));
    if (!_finalReward) return LogError("[LiveOps Islands] Not found main reward config");
    if (_finalReward->RewardIDs.size() != 1)
        LogError(Format("Final entity reward count is expected to be 1 (now {0})", _finalReward->RewardIDs.size()));
}

void LiveOpsIslandMainChainHandler::OnEntityExplored(const std::string& entityId) {
    if (!std::ranges::count(_chain.Entities, entityId)) return;
    _game.Commands.Execute(AddIslandExploredMainChainEntityCommand{_expedition.Id, entityId}).Forget();

    auto reward = std::ranges::find(_rewards, entityId, &LiveOpsIslandRewardConfig::EntityID);
    if (reward == _rewards.end()) return LogError("Not found reward config for Main Chain for entity " + entityId);
    Pay(**reward, RewardObject);

    const ExpeditionData* record = _game.Expeditions.Data->Find(_expedition.Id);
    if (*reward == _rewards.back()) FinishTheChain(record && record->IsCompleted);
    _game.Windows->TellOfFind(*DescribeFind(entityId));
}

void LiveOpsIslandMainChainHandler::FinishTheChain(bool isRepeat) {
    _game.Commands.Execute(ExpeditionCompletedCommand{}).Forget();
    if (_finalReward && !_game.Decorating->Owns(_finalReward->RewardIDs.front())) Pay(*_finalReward, FinalRewardObject);
    if (isRepeat && _fallbackReward) Pay(*_fallbackReward, FinalRewardObject);
}

std::optional<IIslandWindows::Find> LiveOpsIslandMainChainHandler::DescribeFind(const std::string& entityId) const {
    auto item = std::ranges::find(_chain.Entities, entityId);
    auto reward = std::ranges::find(_rewards, entityId, &LiveOpsIslandRewardConfig::EntityID);
    if (item == _chain.Entities.end() || reward == _rewards.end()) return {};
    const ExpeditionData* record = _game.Expeditions.Data->Find(_expedition.Id);
    const bool isRepeat = record && record->UseAlternativeMainReward;
    return IIslandWindows::Find{.Expedition = _expedition,
                                .Chain = _chain,
                                .Index = static_cast<int>(item - _chain.Entities.begin()),
                                .Reward = **reward,
                                .IsLast = *reward == _rewards.back(),
                                .IsRepeat = isRepeat,
                                .FinalReward = isRepeat ? _fallbackReward : _finalReward};
}

void LiveOpsIslandMainChainHandler::Pay(const LiveOpsIslandRewardConfig& reward,
                                        std::shared_ptr<game::RewardObject>& items) {
    PayIslandReward(reward, "collectable_entity", _expedition.LevelId, items, _game);
}

}  // namespace game
