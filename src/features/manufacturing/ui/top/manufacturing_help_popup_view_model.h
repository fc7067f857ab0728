/*
 * Declares the panel with the help buttons and the house arrows. It keeps no state of the house
 * shown: it holds the window, which does the work, and the service that counts the houses.
 * Construct and Attach both have to run before the panel is used.
 */
#pragma once

#include "engine/binding/property.h"
#include "engine/tasks/task.h"
#include "features/manufacturing/ui/window/manufacturing_panel.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class ManufacturingService;

// The help buttons, and the arrows to the other houses.
class ManufacturingHelpPopupViewModel : public ViewModelBehaviour, public IManufacturingPanel, public IHasInitPanel {
public:
    engine::Property<bool> CanMoveToNextHouse{this};

    // Only the address is kept, so the service must outlive this panel.
    void Construct(ManufacturingService& manufacturing) { _manufacturing = &manufacturing; }
    void Attach(ManufacturingPopupViewModel& window) override;
    void SetEntity(const EntityPtr& house) override;

    engine::Task<> MainHelpButtonClick();
    engine::Task<> HouseHelpButtonClick();
    void ShowPrevHouseButtonClick();
    void ShowNextHouseButtonClick();

    BOUND(CanMoveToNextHouse, MainHelpButtonClick, HouseHelpButtonClick, ShowPrevHouseButtonClick,
          ShowNextHouseButtonClick)
    RECORD_FROM(ViewModelBehaviour, ManufacturingHelpPopupViewModel)

private:
    ManufacturingService* _manufacturing = nullptr;
    // Empty until Attach; the click methods use it without a check.
    engine::Ref<ManufacturingPopupViewModel> _window;
};

}  // namespace game
