#pragma once

#include "simulation/entities/entity_ptr.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class AnimalFeedService;
class AviaryService;
class IZooWindows;
class ZooInventoryService;

// A tap feeds a hungry animal. Any other is offered its aviary, or else the inventory.
class AnimalPopupUI final : public EntityPopupUI {
public:
    AnimalPopupUI(const AviaryService& aviaries, AnimalFeedService& feeding, ZooInventoryService& inventory,
                  IZooWindows& windows)
        : _aviaries(aviaries), _feeding(feeding), _inventory(inventory), _windows(windows) {}

private:
    void OnShow(const EntityPtr& animal) override;
    void AskToSettle(const EntityPtr& animal);
    void Store(EntityPtr animal);

    const AviaryService& _aviaries;
    AnimalFeedService& _feeding;
    ZooInventoryService& _inventory;
    IZooWindows& _windows;
};

}  // namespace game
