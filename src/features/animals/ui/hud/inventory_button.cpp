/*
 * Runs the HUD's inventory button and decides when its panel is active. The button shows how many
 * animals are stored and how many fit, opens the inventory's window on a tap, and passes a dropped
 * animal to the inventory service. The panel's controller adds the condition that the inventory is
 * enabled to the base class's own rule for the map.
 */
#include "features/animals/ui/hud/inventory_button.h"

#include "engine/scene/define_component.h"
#include "features/animals/inventory/inventory_disablers.h"
#include "features/animals/inventory/zoo_inventory_service.h"
#include "features/animals/ui/inventory/zoo_inventory_popup_view_model.h"
#include "framework/events/catalogue/animal_events.h"
#include "framework/events/catalogue/ui_events.h"
#include "framework/events/i_event_router.h"
#include "simulation/entities/game_entity.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::ZooInventoryButtonViewModel)
DEFINE_COMPONENT(game::InventoryPanelStateController)

namespace game {

using namespace engine;

void ZooInventoryButtonViewModel::OnStarted() {
    auto refresh = [this] { Refresh(); };
    // Adding and removing change the amount, and added slots change the capacity; one handler
    // rereads both.
    _events->Get<ZooInventoryAnimalAddedEvent>().Subscribe(refresh).AddTo(_subscriptions);
    _events->Get<ZooInventoryAnimalRemovedEvent>().Subscribe(refresh).AddTo(_subscriptions);
    _events->Get<ZooInventoryAddedSlotsEvent>().Subscribe(refresh).AddTo(_subscriptions);
    Refresh();
}

void ZooInventoryButtonViewModel::Refresh() {
    // Asked from the inventory each time rather than counted from events, so the number cannot
    // drift.
    AnimalsAmount = static_cast<int>(_inventory->GetItems().size());
    AnimalsCapacity = _inventory->GetCapacity();
}

Task<> ZooInventoryButtonViewModel::ZooInventoryButtonClick() {
    auto window = co_await _uiManager->ShowInstanceAsync<ZooInventoryPopupViewModel>();
    // The window is empty of data until Init, which needs the instance that the await returns.
    window->Init();
}

// The shown amount is not changed here; that is left to the handler of the added event.
void ZooInventoryButtonViewModel::Take(const EntityPtr& animal) { _inventory->TryAddAnimalFromMovingEntity(animal); }

void InventoryPanelStateController::Construct(const ZooInventoryService& inventory,
                                              AnimalCreateInventoryDisabler& disabler, IEventRouter& events) {
    _inventory = &inventory;
    auto update = [this] { UpdateState(); };
    // The disabler and the end of a tutorial can each change the answer of IsActiveForMap, so both
    // ask for a new state.
    disabler.StateChanged.Add(*this, update);
    events.Get<TutorialFinishedEvent>().Subscribe(update).AddTo(_subscriptions);
}

bool InventoryPanelStateController::IsActiveForMap(const std::string& mapId) const {
    // Both conditions must hold, so an enabled inventory does not bring up the panel on a map that
    // the base class refuses.
    return PanelStateController::IsActiveForMap(mapId) && _inventory->IsEnabled();
}

}  // namespace game
