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
    // With what has just been paid because the player had left it.
    virtual void ShowEnd(const MainLiveOpsConfig& event, RewardEntries given) = 0;
    // Pays the gift for a find.
    virtual RewardEntry CollectFind(const std::string& entityId) = 0;
    // The items of what was claimed for the player: in the pass's window if that is open, else on the board.
    virtual void ShowPassItems(BattlePassProcessor& pass) = 0;
};

}  // namespace game
