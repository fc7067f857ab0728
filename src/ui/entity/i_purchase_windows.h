#pragma once

#include "framework/rewards/reward_entry.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/sequence/i_game_action_creator.h"

namespace game {

struct LevelAreaConfig;

// The windows in which a tap on the board is paid for. Each opens at once, in the input queue.
class IPurchaseWindows {
public:
    virtual ~IPurchaseWindows() = default;
    virtual void ShowInstantComplete(const EntityPtr& entity, const CurrencyEventData& analytics) = 0;
    // For a countdown whose end has a price of its own.
    virtual void ShowInstantComplete(const EntityPtr& entity, const RewardEntries& price,
                                     const CurrencyEventData& analytics) = 0;
    virtual void ShowPaidArea(const LevelAreaConfig& area) = 0;
    virtual void ShowTwistedPaidArea(const LevelAreaConfig& area) = 0;
};

}  // namespace game
