#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/container/injected.h"
#include "engine/object_graph/graph_format.h"
#include "engine/tasks/task.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnalyticsService;
class GameEntity;
class GameState;
class ICommandsProcessor;
class IConfigManager;
class IEventProvider;
class IWallet;
class IZooInventoryDisabler;
class IZooWindows;
class ZooInventoryDataProvider;
struct RewardObject;

// Keeps animals off the board.
class ZooInventoryService final {
public:
    ZooInventoryService(const IConfigManager& configs, GameState& state, const ZooInventoryDataProvider& inventory,
                        const IWallet& wallet, ICommandsProcessor& commands, IEventProvider& events,
                        AnalyticsService& analytics, engine::All<IZooInventoryDisabler> disablers,
                        engine::Lazy<IZooWindows> windows)
        : _configs(configs),
          _state(state),
          _inventory(inventory),
          _wallet(wallet),
          _commands(commands),
          _events(events),
          _analytics(analytics),
          _disablers(disablers),
          _windows(windows) {}

    // Gathers the animals that are taken out while the window is open. The window empties this when it closes.
    std::shared_ptr<game::RewardObject> RewardObject;

    void Init();

    bool IsEnabled() const;
    bool IsFilled() const { return std::ssize(GetItems()) >= GetCapacity(); }
    bool Holds(std::string_view animalId) const;
    const std::vector<std::string>& GetItems() const;
    int GetCapacity() const;

    int SlotsToBuyAmount() const { return _slotsToBuyAmount; }
    int SlotPrice() const { return _slotPrice; }
    int SlotsBuyPrice() const { return _slotPrice * _slotsToBuyAmount; }

    static bool CanAddAnimal(const GameEntity& entity);
    // Does nothing when it is full.
    void AddAnimal(const EntityPtr& animal);
    // When it is full, the animal goes in once the player has bought slots.
    void AddAnimalOrOfferSlots(const EntityPtr& animal);
    void TryAddAnimalFromMovingEntity(const EntityPtr& animal);

    // ExtractAnimal hands the animal out as a reward, RemoveAnimal destroys it. Both do nothing when none is stored.
    engine::Task<> ExtractAnimal(std::string animalId);
    engine::Task<> RemoveAnimal(std::string animalId);

    // False when the gems are short.
    engine::Task<bool> AddSlots();

private:
    engine::Task<> Store(EntityPtr animal);

    const IConfigManager& _configs;
    GameState& _state;
    const ZooInventoryDataProvider& _inventory;
    const IWallet& _wallet;
    ICommandsProcessor& _commands;
    IEventProvider& _events;
    AnalyticsService& _analytics;
    engine::All<IZooInventoryDisabler> _disablers;
    engine::Lazy<IZooWindows> _windows;
    int _slotsToBuyAmount = 0;
    int _slotPrice = 0;
};

}  // namespace game
