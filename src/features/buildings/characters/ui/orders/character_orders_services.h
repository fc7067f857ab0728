/*
 * Bundles references to the services that the orders window works with, so that they can be handed
 * over as one value. The struct owns none of them, so each service must outlive it. Since all
 * members are references, they must be bound when the struct is created, and it cannot be assigned
 * to afterwards.
 */
#pragma once

namespace game {

class CharacterProductService;
class CurrencyService;
class GameState;
class ICharacterLooks;
class ICharacterOrdersAmountControlService;
class ICommandsProcessor;
class IConfigManager;
class IEntityController;
class IEntitySearchService;
class IEventRouter;
class IToasts;
class IUiManager;
class IWallet;
class MapLevelDataProvider;
class SkipTimerBySoftLiveOpsService;
class UIAnimationsManager;

// What the orders window works with.
struct CharacterOrdersServices {
    GameState& State;
    IConfigManager& Configs;
    IWallet& Wallet;
    MapLevelDataProvider& MapLevel;
    ICommandsProcessor& Commands;
    IEntityController& EntityController;
    CurrencyService& Currencies;
    CharacterProductService& Products;
    ICharacterOrdersAmountControlService& AmountControl;
    SkipTimerBySoftLiveOpsService& SkipEvent;
    ICharacterLooks& Looks;
    IUiManager& Windows;
    UIAnimationsManager& Flights;
    IToasts& Toasts;
    IEventRouter& Events;
    IEntitySearchService& Search;
};

}  // namespace game
