#pragma once

#include <functional>
#include <memory>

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
        bool IsPrizeSeen = false;                                // only the words about it are left
        std::function<bool()> IsUntold;                          // false once the island has begun anew
        std::function<void()> OnPrizeSeen, OnTold;
    };

    virtual ~IIslandWindows() = default;

    // Gives the last words about it.
    virtual std::shared_ptr<GameAction> ShowFind(const Find& find) = 0;
    // A totem that has left the board opens its area: the bridge grows, and the flag may rise. The reveal runs within.
    virtual void ShowNewArea(const EntityPtr& totem, const LiveOpsIslandRewardConfig& reward,
                             const std::function<void()>& reveal) = 0;
    // That it is over. Whoever has asked for the end sees it at once. The farewell is asked for as the window opens,
    // which can call it up.
    virtual std::shared_ptr<GameAction> ShowEnd(const BaseLiveOpsProcessor& island, const ExpeditionConfig& expedition,
                                                bool isAskedFor,
                                                std::function<std::shared_ptr<GameAction>()> sayFarewell) = 0;
    // After some moves, the book at this expedition's page and the last words.
    virtual std::shared_ptr<GameAction> SayFarewell(const BaseLiveOpsProcessor& island,
                                                    const ExpeditionConfig& expedition,
                                                    std::function<void()> onBookOpened) = 0;
    // To a player at home, who may travel once more or finish.
    virtual std::shared_ptr<GameAction> ShowLastChanceAtHome(const BaseLiveOpsProcessor& island,
                                                             std::function<void()> onOpened,
                                                             std::function<void()> onTravel,
                                                             std::function<void()> onFinish) = 0;
    virtual void ShowLastChanceOnIsland(const BaseLiveOpsProcessor& island) = 0;
};

}  // namespace game
