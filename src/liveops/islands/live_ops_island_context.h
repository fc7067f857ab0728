#pragma once

#include "engine/container/injected.h"

namespace game {

class AnalyticsService;
class BattlePassService;
class BonusEnergyDataProvider;
class EntityChainService;
class ExpeditionsDataProvider;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IDecoratingService;
class IEventRouter;
class IIslandWindows;
class IMap;
class IMapLoadingQueueService;
class LiveOpsIslandActivateHandler;
class LiveOpsIslandsItemBookService;
class MapLevelService;
class ProducingHelper;
class RewardProcessor;

// What every event island works with.
struct LiveOpsIslandContext {
    IConfigManager& Configs;
    ICommandsProcessor& Commands;
    IEventRouter& Events;
    MapLevelService& MapLevels;
    IMap& Map;
    EntityChainService& Chains;
    LiveOpsIslandsItemBookService& Books;
    ExpeditionsDataProvider& Expeditions;
    BonusEnergyDataProvider& BonusEnergy;
    RewardProcessor& Rewards;
    AnalyticsService& Analytics;
    GameState& State;
    engine::Lazy<BattlePassService> Passes;
    engine::Lazy<IDecoratingService> Decorating;
    engine::Lazy<ProducingHelper> Producing;
    engine::Lazy<IMapLoadingQueueService> Travel;
    engine::Lazy<LiveOpsIslandActivateHandler> ActivateHandler;
    engine::Lazy<IIslandWindows> Windows;
};

}  // namespace game
