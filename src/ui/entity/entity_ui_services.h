#pragma once

#include "engine/container/injected.h"

namespace game {

class CurrencyService;
class EntitiesPopupsManager;
class GameState;
class IConfigManager;
class ICommandsProcessor;
class IEntityController;
class IEntityMap;
class IEventRouter;
class IObsoleteEntitiesService;
class IWallet;
class UIViewFactory;
struct GameUISettings;

// What the bubbles and popups of all kinds work with. A kind that needs more has a Construct of its own.
struct EntityUIServices {
    const GameUISettings& Settings;
    const UIViewFactory& Factory;
    IConfigManager& Configs;
    GameState& State;
    IEntityMap& Map;
    IEventRouter& Events;
    ICommandsProcessor& Commands;
    IEntityController& EntityController;
    IWallet& Wallet;
    CurrencyService& Currencies;
    IObsoleteEntitiesService& ObsoleteEntities;
    engine::Lazy<EntitiesPopupsManager> Popups;
};

}  // namespace game
