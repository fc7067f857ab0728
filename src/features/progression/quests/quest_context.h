#pragma once

#include "engine/container/injected.h"

namespace game {

class DaysStreakAnalyticsDataProvider;
class EntityChainService;
class GameState;
class IAppRouter;
class IConfigManager;
class IEntityMap;
class IEventRouter;
class IQuestGuide;
class IShopWindows;
class IToasts;
class ITutorialFindService;
class IWallet;
class IWorkerAssignmentService;
class QuestService;

// What the kinds of quests work with. Rewards ask for the quests, so most of the game is reached lazily.
struct QuestContext {
    QuestContext(IEventRouter& events, IWallet& wallet, GameState& state, IConfigManager& configs,
                 engine::Lazy<QuestService> quests, engine::Lazy<IAppRouter> router, engine::Lazy<IEntityMap> map,
                 engine::Lazy<EntityChainService> chains, engine::Lazy<IWorkerAssignmentService> workers,
                 engine::Lazy<DaysStreakAnalyticsDataProvider> streak, engine::Lazy<IQuestGuide> guide,
                 engine::Lazy<IShopWindows> shops, engine::Lazy<IToasts> toasts,
                 engine::Lazy<ITutorialFindService> findTutorials)
        : Events(events),
          Wallet(wallet),
          State(state),
          Configs(configs),
          Quests(quests),
          Router(router),
          Map(map),
          Chains(chains),
          Workers(workers),
          Streak(streak),
          Guide(guide),
          Shops(shops),
          Toasts(toasts),
          FindTutorials(findTutorials) {}

    IEventRouter& Events;
    IWallet& Wallet;
    GameState& State;
    const IConfigManager& Configs;
    engine::Lazy<QuestService> Quests;
    engine::Lazy<IAppRouter> Router;
    engine::Lazy<IEntityMap> Map;
    engine::Lazy<EntityChainService> Chains;
    engine::Lazy<IWorkerAssignmentService> Workers;
    engine::Lazy<DaysStreakAnalyticsDataProvider> Streak;
    engine::Lazy<IQuestGuide> Guide;
    engine::Lazy<IShopWindows> Shops;
    engine::Lazy<IToasts> Toasts;
    engine::Lazy<ITutorialFindService> FindTutorials;
};

}  // namespace game
