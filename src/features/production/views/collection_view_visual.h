#pragma once

#include "simulation/views/entity_view_visual.h"
#include "simulation/views/i_highlighting.h"

namespace engine {
class ParticleSystem;
}

namespace game {

class IObsoleteEntitiesService;

// A chest.
class CollectionViewVisual : public EntityViewVisual, public IHighlighting {
public:
    engine::Ref<engine::ParticleSystem> IdleFx;  // may be absent
    bool HasIdleFx = false;                      // it shimmers while it lies about
    RECORD_FROM(EntityViewVisual, CollectionViewVisual, IdleFx, HasIdleFx)

    void Construct(IObsoleteEntitiesService& obsoleteEntities) { _obsoleteEntities = &obsoleteEntities; }

    void UpdateData() override;
    const engine::MaterialRef& DefaultMaterial() const override;

    bool CanHighlight() const override;
    bool IsHighlighting() const override;
    void PlayHighlighting(float seconds) override;

private:
    IObsoleteEntitiesService* _obsoleteEntities = nullptr;
};

}  // namespace game
