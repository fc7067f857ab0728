#pragma once

#include <memory>
#include <string>

#include "framework/rewards/reward_entry.h"

namespace game {

class BattlePassProcessor;
struct GameEntityConfig;
struct MainLiveOpsConfig;
struct RewardObject;

// What the rules of a main event have to show. Every reward object may be null.
class IMainEventWindows {
public:
    virtual ~IMainEventWindows() = default;

    virtual void ShowChainReward(const MainLiveOpsConfig& event, std::shared_ptr<RewardObject> items) = 0;
    virtual void ShowRecord(const MainLiveOpsConfig& event, RewardEntries rewards,
                            std::shared_ptr<RewardObject> items) = 0;
    // "given" is what the event has just paid because the player hadn't claimed it.
    virtual void ShowEnd(const MainLiveOpsConfig& event, RewardEntries given) = 0;
    // Pays the gift for finding this item.
    virtual RewardEntry CollectFind(const std::string& entityId) = 0;
    // Shows the items that were claimed for the player: in the pass's window if it is open, else on the board.
    virtual void ShowPassItems(BattlePassProcessor& pass) = 0;
};

}  // namespace game
