#pragma once

#include "simulation/views/entity_view_visual.h"

namespace game {

class IObsoleteEntitiesService;

// A healing item. It glows while its event runs.
class HealingItemViewVisual final : public EntityViewVisual {
public:
    RECORD_FROM(EntityViewVisual, HealingItemViewVisual)

    void Construct(IObsoleteEntitiesService& obsoleteEntities) { _obsoleteEntities = &obsoleteEntities; }

    void UpdateData() override;
    const engine::MaterialRef& DefaultMaterial() const override;

private:
    const IObsoleteEntitiesService* _obsoleteEntities = nullptr;
};

}  // namespace game
