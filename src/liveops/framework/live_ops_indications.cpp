/*
 * Builds the indications from the main live op and battle pass services, and turns a missing
 * processor into an empty optional.
 */
#include "liveops/framework/live_ops_indications.h"

#include "features/progression/i_battle_pass_service.h"
#include "liveops/events/i_main_live_ops_service.h"
#include "liveops/framework/base_live_ops_processor.h"

namespace game {

namespace {

std::optional<BattlePassIndication> IndicationOf(const IBattlePassProcessor* pass) {
    return pass ? std::optional(pass->Indication()) : std::nullopt;
}

}  // namespace

std::optional<MainLiveOpIndication> LiveOpsIndications::MainLiveOp() const {
    const IMainLiveOpsProcessor* main = _mainLiveOps->TryGetMainLiveOpsProcessor();
    if (!main) return std::nullopt;
    const BaseLiveOpsProcessor& liveOp = main->LiveOp();
    // IsRunning is filled from IsPlayable, so a live op that only pays its rewards shows as not
    // running.
    return MainLiveOpIndication{liveOp.Config().Type, liveOp.IsPlayable(), liveOp.Config().IslandIds,
                                main->IsAtLastStep()};
}

std::optional<BattlePassIndication> LiveOpsIndications::BattlePassOfMainLiveOp() const {
    const IMainLiveOpsProcessor* main = _mainLiveOps->TryGetMainLiveOpsProcessor();
    // Without a main live op this asks with null, so the answer is the same as from AnyBattlePass.
    return IndicationOf(_battlePasses->TryGetIndicationProcessor(main ? &main->LiveOp() : nullptr));
}

std::optional<BattlePassIndication> LiveOpsIndications::AnyBattlePass() const {
    return IndicationOf(_battlePasses->TryGetIndicationProcessor(nullptr));
}

}  // namespace game
