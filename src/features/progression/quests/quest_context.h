/*
 * Bundles the services that a quest reaches through its Context, such as Events to subscribe,
 * State to mark the save as changed, and Quests to complete itself.
 */
#pragma once

#include "engine/container/injected.h"

namespace game {

class DaysStreakAnalyticsDataProvider;
class EntityChainService;
class GameState;
class IConfigManager;
class IEntityMap;
class IEventRouter;
class IQuestGuide;
class IWallet;
class IWorkerAssignmentService;
class QuestService;
class WayFinder;
class WorkFinder;

// What the kinds of quests work with. Rewards ask for the quests, so most of the game is reached lazily.
struct QuestContext {
    QuestContext(IEventRouter& events, IWallet& wallet, GameState& state, IConfigManager& configs,
                 engine::Lazy<QuestService> quests, engine::Lazy<IEntityMap> map,
                 engine::Lazy<EntityChainService> chains, engine::Lazy<IWorkerAssignmentService> workers,
                 engine::Lazy<DaysStreakAnalyticsDataProvider> streak, engine::Lazy<IQuestGuide> guide,
                 engine::Lazy<WayFinder> ways, engine::Lazy<WorkFinder> work)
        : Events(events),
          Wallet(wallet),
          State(state),
          Configs(configs),
          Quests(quests),
          Map(map),
          Chains(chains),
          Workers(workers),
          Streak(streak),
          Guide(guide),
          Ways(ways),
          Work(work) {}

    // Plain references, so these four objects must exist before the context and outlive it.
    IEventRouter& Events;
    IWallet& Wallet;
    GameState& State;
    // Const, though the constructor takes it writable: quests only read configs.
    const IConfigManager& Configs;
    // Quest::AddProgress calls CompleteQuest through this when the target is reached.
    engine::Lazy<QuestService> Quests;
    engine::Lazy<IEntityMap> Map;
    engine::Lazy<EntityChainService> Chains;
    engine::Lazy<IWorkerAssignmentService> Workers;
    engine::Lazy<DaysStreakAnalyticsDataProvider> Streak;
    // Follow gets the current lead and a function that finds the next one.
    engine::Lazy<IQuestGuide> Guide;
    // Finds both things on the board to use and ways to get new ones.
    engine::Lazy<WayFinder> Ways;
    engine::Lazy<WorkFinder> Work;
};

}  // namespace game
