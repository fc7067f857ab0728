/*
 * Declares the one object behind two interfaces for opening zoo windows, which also turns aviary
 * events into celebrations. It subscribes on construction, so creating it is enough to make the
 * celebrations work. The private Show methods don't open anything at once but return actions for
 * the news to use.
 */
#pragma once

#include <functional>
#include <string>

#include "engine/events/event.h"
#include "engine/tasks/task.h"
#include "features/animals/i_animal_shortcuts.h"
#include "features/animals/i_zoo_windows.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class AnimalsInfoService;
class GameAction;
class GameState;
class IEventRouter;
class IUiManager;
class News;
class PlayerDataProvider;
class ShownWallet;
class UIService;
struct AnimalConfig;

// Opens the zoo's windows, and celebrates what its aviaries achieve.
class ZooWindows final : public IZooWindows, public IAnimalShortcuts {
public:
    // The state is used for subscribing and isn't a member, but the handlers keep a reference to
    // it, so it has to live as long as they do.
    ZooWindows(UIService& ui, IUiManager& manager, IEventRouter& events, const AnimalsInfoService& animals,
               const PlayerDataProvider& player, ShownWallet& wallet, News& news, const GameState& state)
        : _ui(ui),
          _manager(manager),
          _events(events),
          _animals(animals),
          _player(player),
          _wallet(wallet),
          _news(news) {
        Subscribe(state);
    }

    enum class UpgradePanel { Open, OpenIfAffordable };
    void ShowAviary(const EntityPtr& aviary, UpgradePanel upgradePanel);
    void ShowUnlockInfo(const EntityPtr& aviary);
    // A page of the general help, at once.
    engine::Task<> ShowHelp(std::string page);

    // Only tells the news; the window comes when the news calls back with the animal's id.
    void QueueChainUnlocked(const AnimalConfig& finalAnimal) override;
    engine::Task<> ShowChainUnlocked(std::string animalId) override;
    void ConfirmAddAnimal(const AnimalConfig& animal, std::function<void()> confirm,
                          std::function<void()> cancel) override;
    void ShowAviaryWithNewAnimal(const EntityPtr& aviary) override;
    void OfferSlots(std::function<void()> onBought) override;

private:
    void Subscribe(const GameState& state);
    // The same type that the source file calls GameActionPtr, spelled out so that a forward
    // declaration is enough.
    std::shared_ptr<GameAction> ShowUnlocked(const EntityPtr& aviary);
    std::shared_ptr<GameAction> ShowCompleted(const EntityPtr& aviary);
    std::shared_ptr<GameAction> ShowChain(const AnimalConfig& finalAnimal);

    UIService& _ui;
    IUiManager& _manager;
    IEventRouter& _events;
    const AnimalsInfoService& _animals;
    const PlayerDataProvider& _player;
    ShownWallet& _wallet;
    News& _news;
    // Being the last member, it is destroyed first, while the references that the handlers use are
    // still in place.
    DisposableCollection _subscriptions;
};

}  // namespace game
