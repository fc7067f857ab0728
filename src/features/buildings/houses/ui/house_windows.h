#pragma once

#include "engine/tasks/task.h"
#include "features/buildings/houses/i_house_windows.h"
#include "framework/disposables/disposable_collection.h"
#include "simulation/entities/entity_ptr.h"

namespace game {

class IEntityController;
class IEventRouter;
class UIService;

// Celebrates a finished house and each new rank.
class HouseWindows final : public IHouseWindows {
public:
    HouseWindows(IEntityController& entities, UIService& ui, IEventRouter& events);

    void ShowHouseLevelUpPopup(const EntityPtr& house) override;

private:
    engine::Task<> OnHouseActivation(EntityPtr house);

    IEntityController& _entities;
    UIService& _ui;
    DisposableCollection _subscriptions;
};

}  // namespace game
