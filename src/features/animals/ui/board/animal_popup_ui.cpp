/*
 * Decides what a tap on an animal does. Hunger comes first, then a place in its aviary, then the
 * inventory, and if none applies no panel is shown. The panels' buttons lead to AskToSettle, which
 * asks before moving the animal, or to Store, which does not ask here.
 */
#include "features/animals/ui/board/animal_popup_ui.h"

#include "controllers/i_entity_controller.h"
#include "features/animals/aviaries/aviary_service.h"
#include "features/animals/feeding/animal_feed_service.h"
#include "features/animals/i_zoo_windows.h"
#include "features/animals/inventory/zoo_inventory_service.h"
#include "features/animals/ui/board/animal_view_ui.h"
#include "features/animals/ui/bubbles/tap_bubbles.h"
#include "map/i_entity_map.h"
#include "save/config/entities/zoo_configs.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"

namespace game {

using namespace engine;

void AnimalPopupUI::OnShow(const EntityPtr& animal) {
    // Feeding ends the call, so a hungry animal is offered neither aviary nor inventory until it
    // has been fed.
    if (_feeding.IsHungry(animal)) return _feeding.FeedAnimal(animal);

    const GameUISettings& settings = Services().Settings;
    const auto& places = BubblesOf<AnimalViewUI>();
    if (_aviaries.CanAddAnimal(*animal)) {
        ShowPanel<AddAnimalViewModel>(settings.AddAnimalTemplate, places.AddToAviary)
            .AddButtonClicked.Add(*this, [this, animal] { AskToSettle(animal); });
    } else if (_inventory.IsEnabled() && _inventory.CanAddAnimal(*animal)) {
        ShowPanel<AnimalBubbleAddToInventoryViewModel>(settings.AnimalBubbleAddToInventoryTemplate,
                                                       places.AddToInventory)
            .AddButtonClicked.Add(*this, [this, animal] { Store(animal); });
    }
}

void AnimalPopupUI::AskToSettle(const EntityPtr& animal) {
    auto settle = [this, animal] {
        // The answer may come late. If the animal has left its cell or something else stands
        // there, nothing is moved.
        if (Services().Map.GetEntityOnCell(animal->Position()) != animal) return;
        // The coordinates are read when the task starts, not when the question was asked.
        HideAfter([this, animal] {
            return Services().EntityController.AddEntityToAviary(animal->X(), animal->Y(), true, false);
        });
    };
    _windows.ConfirmAddAnimal(animal->ConfigAs<AnimalConfig>(), settle, {});
}

// Takes its own copy of the pointer, so the animal stays reachable after Hide, whatever that
// clears.
void AnimalPopupUI::Store(EntityPtr animal) {
    Hide();
    _inventory.AddAnimalOrOfferSlots(animal);
}

}  // namespace game
