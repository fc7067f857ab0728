#pragma once

#include "engine/tasks/task.h"
#include "features/buildings/houses/i_house_windows.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class IEntityController;
class IEventRouter;
class ShownWallet;
class UIService;

// Celebrates a finished house and each new rank.
class HouseWindows final : public IHouseWindows {
public:
    HouseWindows(IEntityController& entities, UIService& ui, IEventRouter& events, ShownWallet& wallet);

    void ShowHouseLevelUpPopup(const EntityPtr& house) override;

private:
    engine::Task<> OnHouseActivation(EntityPtr house);

    IEntityController& _entities;
    UIService& _ui;
    ShownWallet& _wallet;
    DisposableCollection _subscriptions;
};

}  // namespace game
