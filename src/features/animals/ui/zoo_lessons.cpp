/*
 * Forwards each call of the lessons interface to the feeding, bubble, aviary, inventory or window
 * service that does the work, and keeps no state of its own.
 */
#include "features/animals/ui/zoo_lessons.h"

#include "features/animals/aviaries/aviary_service.h"
#include "features/animals/feeding/animal_feed_service.h"
#include "features/animals/feeding/i_feed_bubbles.h"
#include "features/animals/inventory/zoo_inventory_service.h"
#include "features/animals/ui/aviary/aviary_view_model.h"
#include "simulation/entities/game_entity.h"
#include "ui/windows/i_ui_manager.h"

namespace game {

using namespace engine;

// Returns the feeding service's own collection, not a copy, so changes made through it reach that
// service.
Entities& ZooLessons::ActiveAnimals() { return _feeding.ActiveAnimals; }

void ZooLessons::SetFeedState(GameEntity& animal, bool isHungry) { _bubbles.SetFeedState(animal, isHungry); }

Entities ZooLessons::GetOverflowAviaries() const { return _aviaries.GetOverflowAviaries(); }

EntityPtr ZooLessons::FindAviaryToSettle() const { return _aviaries.FindAviaryToSettle(); }

std::vector<std::string> ZooLessons::GetInventoryItems() const { return _inventory.GetItems(); }

// Passes no entity: the window updates from the aviary it already has.
void ZooLessons::UpdateAviaryWindow() { _windows.InstanceOf<AviaryViewModel>().UpdateData(); }

}  // namespace game
