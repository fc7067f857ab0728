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
    // An item of the main chain that the player has found. The last one finishes the chain.
    struct Find {
        const ExpeditionConfig& Expedition;
        const EntityChainConfig& Chain;
        int Index = 0;
        const LiveOpsIslandRewardConfig& Reward;
        bool IsLast = false;
        bool IsRepeat = false;                                   // the chain was also finished in an earlier run
        const LiveOpsIslandRewardConfig* FinalReward = nullptr;  // only for the last item; a repeat has another reward
    };

    // The event island's week is over.
    struct End {
        const BaseLiveOpsProcessor& Island;
        const ExpeditionConfig& Expedition;
        bool IsAskedFor = false;                // the player has asked for it, so it opens at once
        std::function<RewardEntries()> Prizes;  // the prizes that he hasn't taken yet
        std::function<void()> HandOver;         // pays them when the window closes
        // called when the window has told him that the event is over
        std::function<std::shared_ptr<GameAction>()> SayFarewell;
    };

    // Follows some moves later: the book, open at this expedition's page, and a dialogue.
    struct Farewell {
        const BaseLiveOpsProcessor& Island;
        const ExpeditionConfig& Expedition;
        bool IsLogSeen = false;  // then only the dialogue is shown
        std::function<void()> OnLogOpened;
        std::function<void()> OnLogSeen;
    };

    virtual ~IIslandWindows() = default;

    virtual void TellOfFind(const Find& find) = 0;
    // The totem has left the board, and its area opens: "reveal" is called, the bridge grows, and the flag may rise.
    virtual void ShowNewArea(const EntityPtr& totem, const LiveOpsIslandRewardConfig& reward,
                             const std::function<void()>& reveal) = 0;
    virtual std::shared_ptr<GameAction> ShowEnd(End end) = 0;
    virtual std::shared_ptr<GameAction> SayFarewell(Farewell farewell) = 0;
    // The player is at home, and may travel to the island once more, or finish the event.
    virtual std::shared_ptr<GameAction> ShowLastChanceAtHome(const BaseLiveOpsProcessor& island,
                                                             std::function<void()> onOpened,
                                                             std::function<void()> onTravel,
                                                             std::function<void()> onFinish) = 0;
    virtual void ShowLastChanceOnIsland(const BaseLiveOpsProcessor& island) = 0;
};

}  // namespace game
