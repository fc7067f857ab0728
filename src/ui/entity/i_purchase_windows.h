#pragma once

#include "framework/rewards/reward_entry.h"
#include "services/analytics/currency_event_data.h"
#include "simulation/entities/entity_ptr.h"
#include "ui/sequence/i_game_action_creator.h"

namespace game {

struct LevelAreaConfig;

// The windows in which the player pays after a tap on the board. Each is put into the input queue, and opens at once.
class IPurchaseWindows {
public:
    virtual ~IPurchaseWindows() = default;
    virtual void ShowInstantComplete(const EntityPtr& entity, const CurrencyEventData& analytics) = 0;
    // For a countdown that costs something else than usual to end.
    virtual void ShowInstantComplete(const EntityPtr& entity, const RewardEntries& price,
                                     const CurrencyEventData& analytics) = 0;
    virtual void ShowPaidArea(const LevelAreaConfig& area) = 0;
    virtual void ShowTwistedPaidArea(const LevelAreaConfig& area) = 0;
};

}  // namespace game
