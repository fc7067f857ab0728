#pragma once

#include <set>
#include <string>

#include "engine/tasks/task.h"
#include "features/buildings/houses/i_house_windows.h"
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

// Celebrates a finished house and each new rank, and explains what spare parts are for.
class HouseWindows final : public IHouseWindows {
public:
    HouseWindows(const GameState& state, IEntityController& entities, UIService& ui, IEventRouter& events,
                 ShownWallet& wallet, News& news);

    void ShowHouseLevelUpPopup(const EntityPtr& house) override;

private:
    engine::Task<> OnHouseActivation(EntityPtr house);
    std::shared_ptr<GameAction> ShowBuilt(const EntityPtr& house);
    void OnMerge(const Entities& made);

    const GameState& _state;
    IEntityController& _entities;
    UIService& _ui;
    ShownWallet& _wallet;
    News& _news;
    std::set<std::string> _explained;  // ids of houses, since the start of the game
    DisposableCollection _subscriptions;
};

}  // namespace game
