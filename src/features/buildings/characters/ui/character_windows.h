#pragma once

#include "engine/tasks/task.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class GameAction;
class GameState;
class IEntityController;
class IEventRouter;
class News;
class ShownWallet;
class UIService;

// Greets a character whom the player has found, and opens the orders window.
class CharacterWindows {
public:
    CharacterWindows(IEntityController& entities, UIService& ui, IEventRouter& events, ShownWallet& wallet,
                     const GameState& state, News& news);

    // Selects this character's order, or with null the first one.
    void OpenOrders(EntityPtr character);

private:
    engine::Task<> OnCharacterExplored(EntityPtr character);
    std::shared_ptr<GameAction> Greet(const EntityPtr& character);

    IEntityController& _entities;
    UIService& _ui;
    ShownWallet& _wallet;
    News& _news;
    DisposableCollection _subscriptions;
};

}  // namespace game
