/*
 * Acts on a house when its popup is shown: OnShow picks the action, and OfferWorker fills the one
 * panel made here. The three services are held by reference and must outlive the popup.
 */
#pragma once

#include "simulation/entities/entity_ptr.h"
#include "ui/entity/popups/entity_popup_ui.h"

namespace game {

class IHouseManufacturing;
class IWorkerAssignmentService;
class UIService;

class HousePopupUI final : public EntityPopupUI {
public:
    HousePopupUI(IHouseManufacturing& manufacturing, IWorkerAssignmentService& workers, UIService& ui)
        : _manufacturing(manufacturing), _workers(workers), _ui(ui) {}

private:
    void OnShow(const EntityPtr& house) override;
    void OfferWorker(const EntityPtr& house);

    IHouseManufacturing& _manufacturing;
    IWorkerAssignmentService& _workers;
    UIService& _ui;
};

}  // namespace game
