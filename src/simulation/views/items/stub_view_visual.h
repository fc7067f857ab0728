#pragma once

#include "simulation/views/entity_view_visual.h"

namespace game {

class IObsoleteEntitiesService;

// An item that can only be merged. Some must be activated first.
class StubViewVisual final : public EntityViewVisual {
public:
    bool CustomIdle = false;
    RECORD_FROM(EntityViewVisual, StubViewVisual, CustomIdle)

    void Construct(IObsoleteEntitiesService& obsoleteEntities) { _obsoleteEntities = &obsoleteEntities; }

    void Init(GameEntityView& view) override;
    void UpdateData() override;

private:
    IObsoleteEntitiesService* _obsoleteEntities = nullptr;
    bool _wasActive = false;
};

}  // namespace game
