#pragma once

#include <functional>
#include <memory>

#include "framework/rewards/reward_entry.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class BaseLiveOpsProcessor;
class GameAction;
struct EntityChainConfig;
struct ExpeditionConfig;
struct LiveOpsIslandRewardConfig;

// What the rules of an event island have to show.
class IIslandWindows {
public:
    // A found item of the main chain. The last one finishes the chain.
    struct Find {
        const ExpeditionConfig& Expedition;
        const EntityChainConfig& Chain;
        int Index = 0;
        const LiveOpsIslandRewardConfig& Reward;
        bool IsLast = false;
        bool IsRepeat = false;                                   // the chain was finished in an earlier run too
        const LiveOpsIslandRewardConfig* FinalReward = nullptr;  // of the last; in a repeat what replaces it
    };

    // The week is over.
    struct End {
        const BaseLiveOpsProcessor& Island;
        const ExpeditionConfig& Expedition;
        bool IsAskedFor = false;                                   // then it comes at once
        std::function<RewardEntries()> Prizes;                     // those that he hasn't taken yet
        std::function<void()> HandOver;                            // as the window closes
        std::function<std::shared_ptr<GameAction>()> SayFarewell;  // then: he has heard that it is over
    };

    // Behind that, after some moves: the book at this expedition's page, and the last words.
    struct Farewell {
        const BaseLiveOpsProcessor& Island;
        const ExpeditionConfig& Expedition;
        bool IsLogSeen = false;  // then the words alone
        std::function<void()> OnLogOpened;
        std::function<void()> OnLogSeen;
    };

    virtual ~IIslandWindows() = default;

    virtual void TellOfFind(const Find& find) = 0;
    // A totem that has left the board opens its area: the bridge grows, and the flag may rise. The reveal runs within.
    virtual void ShowNewArea(const EntityPtr& totem, const LiveOpsIslandRewardConfig& reward,
                             const std::function<void()>& reveal) = 0;
    virtual std::shared_ptr<GameAction> ShowEnd(End end) = 0;
    virtual std::shared_ptr<GameAction> SayFarewell(Farewell farewell) = 0;
    // To a player at home, who may travel once more or finish.
    virtual std::shared_ptr<GameAction> ShowLastChanceAtHome(const BaseLiveOpsProcessor& island,
                                                             std::function<void()> onOpened,
                                                             std::function<void()> onTravel,
                                                             std::function<void()> onFinish) = 0;
    virtual void ShowLastChanceOnIsland(const BaseLiveOpsProcessor& island) = 0;
};

}  // namespace game
