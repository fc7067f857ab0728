/*
 * Answers from two lazily held services and keeps no state of its own, so each call reads the
 * situation at that moment.
 */
#pragma once

#include "engine/container/injected.h"
#include "liveops/framework/i_live_ops_indications.h"

namespace game {

class IBattlePassService;
class IMainLiveOpsService;

class LiveOpsIndications final : public ILiveOpsIndications {
public:
    // The constructor only stores the handles; they are first dereferenced in the three queries.
    LiveOpsIndications(engine::Lazy<IMainLiveOpsService> mainLiveOps, engine::Lazy<IBattlePassService> battlePasses)
        : _mainLiveOps(mainLiveOps), _battlePasses(battlePasses) {}

    std::optional<MainLiveOpIndication> MainLiveOp() const override;
    std::optional<BattlePassIndication> BattlePassOfMainLiveOp() const override;
    std::optional<BattlePassIndication> AnyBattlePass() const override;

private:
    engine::Lazy<IMainLiveOpsService> _mainLiveOps;
    engine::Lazy<IBattlePassService> _battlePasses;
};

}  // namespace game
