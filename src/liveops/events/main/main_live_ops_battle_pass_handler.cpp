#include "liveops/events/main/main_live_ops_battle_pass_handler.h"

#include <string>
#include <utility>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "features/progression/battle_pass/battle_pass_processor.h"
#include "liveops/events/main/i_main_event_windows.h"
#include "liveops/events/main/last_gifts.h"
#include "liveops/events/main/main_live_ops_context.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/config/liveops/main_event_configs.h"
#include "services/analytics/errors/i_error_handler_service.h"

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

RewardEntries MainLiveOpsBattlePassHandler::CollectRewards() {
    BattlePassProcessor* pass = GetProcessor();
    if (!pass) return {};
    // If the pass was over when the game started, it hasn't been initialised yet.
    if (!pass->HasRuntimeData()) pass->Init();
    if (!pass->HasRuntimeData()) {
        _game.Errors.SendErrorInfo(
            "main_liveops_battle_pass_missing", "main_liveops_rewards",
            Format("LO: {0}. BP: {1}. Runtime data: {2}. Level: {3}", _config.Id, pass->Id(), true, true));
        LogError("BP processor not initialized for LO " + _config.Id);
        return {};
    }
    RewardEntries prizes = pass->Unclaimed();
    for (int level = 0; level <= pass->Data().CurrentLevel; ++level) {
        pass->TryClaimFreeReward(level);
        pass->TryClaimPaidReward(level);
    }
    prizes = LastGifts(_game, std::move(prizes), pass->RewardObject());
    _game.Windows->ShowPassItems(*pass);
    return prizes;
}

}  // namespace game
