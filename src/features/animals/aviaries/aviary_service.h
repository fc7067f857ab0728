#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/container/injected.h"
#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "save/config/i_config_requester.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class EntityChainService;
class GameEntity;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEventRouter;
class IWallet;
class IZooWindows;
class MapLevelDataProvider;
class ZooInventoryDataProvider;

// What an aviary allows. Also unlocks it when its animal is found, and pays for that find.
class AviaryService final : public IConfigRequester {
public:
    AviaryService(const IConfigManager& configs, GameState& state, const IWallet& wallet, ICommandsProcessor& commands,
                  IEventRouter& events, AnalyticsService& analytics, const EntityChainService& chains,
                  const MapLevelDataProvider& mapLevel, const ZooInventoryDataProvider& inventory,
                  engine::Lazy<IZooWindows> windows)
        : _configs(configs),
          _state(state),
          _wallet(wallet),
          _commands(commands),
          _events(events),
          _analytics(analytics),
          _chains(chains),
          _mapLevel(mapLevel),
          _inventory(inventory),
          _windows(windows) {
        Subscribe();
    }

    void LoadConfigs() override;

    // Whether the animal's aviary has room. A locked, upgrading or broken aviary refuses only when the player tries.
    bool CanAddAnimal(const GameEntity& animal) const;
    bool CanUpgrade(const GameEntity& entity) const;
    // missingResourceId stays empty unless a resource is short.
    bool CanRepair(const GameEntity& entity, std::string& missingResourceId) const;
    // Aviaries that are unlocked, at their last level, and full.
    Entities GetOverflowAviaries() const;
    // The unlocked aviary that has room for an animal on the board. Null when there is none.
    EntityPtr FindAviaryToSettle() const;

    engine::Task<> UnlockAviary(EntityPtr aviary, bool isExisting);
    engine::Task<> CollectChainUnlockReward(std::string animalId);

private:
    void Subscribe();
    engine::Task<> OnExplored(std::string id);
    void UnlockFirstExplored();
    void ReportOverflow(const std::function<bool(const std::string& animalId)>& isSpare);

    const IConfigManager& _configs;
    GameState& _state;
    const IWallet& _wallet;
    ICommandsProcessor& _commands;
    IEventRouter& _events;
    AnalyticsService& _analytics;
    const EntityChainService& _chains;
    const MapLevelDataProvider& _mapLevel;
    const ZooInventoryDataProvider& _inventory;
    engine::Lazy<IZooWindows> _windows;
    std::vector<std::string> _finalAnimalIds;
    std::vector<std::string> _foundWhileLoading;
    DisposableCollection _subscriptions;
};

}  // namespace game
