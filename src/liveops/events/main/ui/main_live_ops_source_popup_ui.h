#pragma once

#include "simulation/entities/entity_ptr.h"
#include "ui/entity/popups/producer_popup_ui.h"

namespace game {

class IWorkerAssignmentService;

// A tap on a factory or generator of a main event: its price, or what it has made.
class MainLiveOpsSourcePopupUI final : public ProducerPopupUI {
public:
    explicit MainLiveOpsSourcePopupUI(IWorkerAssignmentService& workers) : _workers(workers) {}

private:
    void OnShow(const EntityPtr& entity) override;

    IWorkerAssignmentService& _workers;
};

}  // namespace game
