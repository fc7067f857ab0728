#pragma once

#include <map>
#include <memory>
#include <span>
#include <string>

#include "engine/collections/ordered_map.h"
#include "engine/events/event.h"
#include "engine/tasks/task.h"
#include "save/config/i_config_requester.h"

namespace game {

class AnalyticsService;
class AnimalsInfoService;
class EntityChainService;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class ZooInventoryService;
struct RewardObject;
struct AnimalConfig;
struct AnimalsCollectionConfig;
struct AviaryExchangeAnimalConfig;

// Trades an animal, stored or on the board, for a parcel of others.
class AnimalsExchangeService final : public IConfigRequester {
public:
    AnimalsExchangeService(const IConfigManager& configs, GameState& state, const AnimalsInfoService& animals,
                           const EntityChainService& chains, ZooInventoryService& inventory,
                           ICommandsProcessor& commands, AnalyticsService& analytics)
        : _configs(configs),
          _state(state),
          _animals(animals),
          _chains(chains),
          _inventory(inventory),
          _commands(commands),
          _analytics(analytics) {}

    engine::Event<> AnimalExchanged;
    // Gathers what is received while the window is open. The window empties this when it closes.
    std::shared_ptr<game::RewardObject> RewardObject;

    void LoadConfigs() override;

    // Throws std::out_of_range for an unknown id.
    const AnimalsCollectionConfig& GetAnimalsCollectionConfig(const std::string& collectionId) const;
    // How many the player has of each, in the order of the configs.
    engine::OrderedMap<std::string, int> GetAnimalsToExchange() const;
    // Ids of collections.
    std::span<const std::string> GetAnimalsToReceiveForExchange(const std::string& animalId) const;
    bool CanReceiveAnimal(const AnimalConfig& animal) const;

    // Does nothing when the player has no such animal.
    void ExchangeAnimals(std::string animalId, std::string collectionId);

private:
    engine::Task<> Trade(std::string animalId, std::string collectionId);

    const IConfigManager& _configs;
    GameState& _state;
    const AnimalsInfoService& _animals;
    const EntityChainService& _chains;
    ZooInventoryService& _inventory;
    ICommandsProcessor& _commands;
    AnalyticsService& _analytics;
    std::map<std::string, const AviaryExchangeAnimalConfig*> _trades;
    std::map<std::string, const AnimalsCollectionConfig*> _collections;
};

}  // namespace game
