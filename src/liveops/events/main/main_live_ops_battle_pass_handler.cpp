#include "liveops/events/main/main_live_ops_battle_pass_handler.h"

#include <string>
#include <utility>
#include <vector>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/progression/battle_pass/battle_pass_processor.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/events/main/i_main_event_windows.h"
#include "liveops/events/main/main_live_ops_chain_handler.h"
#include "liveops/events/main/main_live_ops_context.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/obsolete/replace_obsolete_reward_command.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/main_event_configs.h"
#include "services/analytics/errors/i_error_handler_service.h"
#include "simulation/rewards/reward_object.h"

namespace game {

using namespace engine;

BattlePassProcessor* MainLiveOpsBattlePassHandler::GetProcessor() const {
    for (const std::string& id : _config.BindedActivatables) {
        if (!_pass) _pass = _game.LiveOpses->TryGetProcessor<BattlePassProcessor>(id);
    }
    return _pass;
}

bool MainLiveOpsBattlePassHandler::BattlePassFinished() const {
    const BattlePassProcessor* pass = GetProcessor();
    return !pass || pass->Data().CurrentLevel >= std::ssize(pass->Config().Levels) - 1;
}

void MainLiveOpsBattlePassHandler::CollectRewards() {
    BattlePassProcessor* pass = GetProcessor();
    if (!pass) return;
    // One that was over when the game started has built nothing yet.
    if (!pass->HasRuntimeData()) pass->Init();
    if (!pass->HasRuntimeData()) {
        _game.Errors.SendErrorInfo(
            "main_liveops_battle_pass_missing", "main_liveops_rewards",
            Format("LO: {0}. BP: {1}. Runtime data: {2}. Level: {3}", _config.Id, pass->Id(), true, true));
        return LogError("BP processor not initialized for LO " + _config.Id);
    }
    for (int level = 0; level <= pass->Data().CurrentLevel; ++level) {
        pass->TryClaimFreeReward(level);
        pass->TryClaimPaidReward(level);
    }
    if (auto prizes = pass->RewardObject()) ReplaceSourcesAmong(std::move(prizes));
    _game.Windows->ShowPassItems(*pass);
}

void MainLiveOpsBattlePassHandler::ReplaceSourcesAmong(std::shared_ptr<RewardObject> prizes) const {
    std::vector<std::string> sources;
    for (const RewardEntry& prize : prizes->Rewards) {
        const auto* entity = _game.Configs.Get<GameEntityConfig>(prize.ResourceID);
        if (entity && IsEventSource(*entity)) sources.push_back(prize.ResourceID);
    }
    if (sources.empty()) return;
    _game.Commands.Execute(ReplaceObsoleteRewardCommand{std::move(prizes), std::move(sources)}).Forget();
}

}  // namespace game
