#pragma once

#include <memory>
#include <string>

#include "framework/rewards/reward_entry.h"

namespace game {

class BaseLiveOpsProcessor;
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
    virtual void ShowEnd(const BaseLiveOpsProcessor& event) = 0;
    // Pays the gift for a find, with its flight.
    virtual void CollectFind(const std::string& entityId) = 0;
    // The items of what was claimed for the player: in the pass's window if that is open, else on the board.
    virtual void ShowPassItems(BattlePassProcessor& pass) = 0;
};

}  // namespace game
