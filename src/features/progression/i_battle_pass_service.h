#pragma once

#include <string>

#include "engine/events/event.h"
#include "engine/tasks/task.h"
#include "liveops/framework/i_live_ops_indications.h"

namespace game {

class BaseLiveOpsProcessor;

// A battle pass, as the event that it is bound to sees it.
class IBattlePassProcessor {
public:
    virtual ~IBattlePassProcessor() = default;

    engine::Event<int> LevelStatusUpdated;  // the level's number

    virtual const BaseLiveOpsProcessor& LiveOp() const = 0;
    // False before its first launch since the game started.
    virtual bool HasRuntimeData() const = 0;
    virtual bool HasUncollectedRewards() const = 0;
    virtual void UnlockPaidRewards() = 0;
    virtual BattlePassIndication Indication() const = 0;
    // Sells the player the rewards of the next level.
    virtual engine::Task<> RedeemNextReward(std::string battlePassId) = 0;
};

class IBattlePassService {
public:
    virtual ~IBattlePassService() = default;
    // Null for the id of anything else.
    virtual IBattlePassProcessor* TryGetBattlePass(std::string_view id) const = 0;
    // The pass that marks entities on this map: the one bound to this event, or without an event the pass that ends
    // first. Null when there is none.
    virtual IBattlePassProcessor* TryGetIndicationProcessor(const BaseLiveOpsProcessor* mainLiveOp) const = 0;
    virtual void ShowPopup(const std::string& id) = 0;
};

}  // namespace game
