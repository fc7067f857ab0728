#pragma once

#include "engine/container/injected.h"
#include "features/progression/items_book/event_item_book_services.h"

namespace game {

class AnalyticsService;
class EntityChainService;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IErrorHandlerService;
class IEventProvider;
class IEventRouter;
class ILastChanceWindows;
class ILiveOpsesService;
class IMainEventWindows;
class MainLiveOpsItemBookService;
class IRecordService;
class ITutorialProcessor;
class IWallet;
class MainLiveOpsService;
class ProducingHelper;

// What every main event works with.
struct MainLiveOpsContext {
    IConfigManager& Configs;
    ICommandsProcessor& Commands;
    IEventRouter& Router;
    IEventProvider& Events;
    GameState& State;
    ProducingHelper& Production;
    IWallet& Wallet;
    EntityChainService& Chains;
    MainLiveOpsItemBookService& EventBooks;
    IRecordService& Records;
    AnalyticsService& Analytics;
    IErrorHandlerService& Errors;
    engine::Lazy<ILiveOpsesService> LiveOpses;
    engine::Lazy<MainLiveOpsService> MainLiveOps;
    engine::Lazy<ITutorialProcessor> Tutorials;
    engine::Lazy<ILastChanceWindows> LastChance;
    engine::Lazy<IMainEventWindows> Windows;
};

}  // namespace game
