#pragma once

#include "ui/entity/popups/producer_popup_ui.h"

namespace game {

class IWorkerAssignmentService;
class MapLevelService;

class SourceGeneratorPopupUI final : public ProducerPopupUI {
public:
    SourceGeneratorPopupUI(IWorkerAssignmentService& workers, MapLevelService& mapLevels)
        : _workers(workers), _mapLevels(mapLevels) {}

private:
    void OnShow(const EntityPtr& entity) override;
    void ShowPrice(const GameEntity& entity);
    void ShowRecharge(const EntityPtr& entity);

    IWorkerAssignmentService& _workers;
    MapLevelService& _mapLevels;
};

}  // namespace game
