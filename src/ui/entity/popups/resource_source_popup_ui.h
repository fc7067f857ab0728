#pragma once

#include "ui/entity/popups/producer_popup_ui.h"

namespace game {

class IWorkerAssignmentService;

class ResourceSourcePopupUI final : public ProducerPopupUI {
public:
    explicit ResourceSourcePopupUI(IWorkerAssignmentService& workers) : _workers(workers) {}

private:
    void OnShow(const EntityPtr& entity) override;
    void ShowPrice(const GameEntity& entity);

    IWorkerAssignmentService& _workers;
};

}  // namespace game
