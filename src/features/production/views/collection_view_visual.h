#pragma once

#include "engine/math/curve.h"
#include "engine/scene/template.h"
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
    bool HasIdleFx = false;                      // plays how the box opens
    engine::TemplateRef OpeningTemplate;         // plays how it goes open
    engine::Curve Seam;                          // the edge between lid and box; empty without a lid
    RECORD_FROM(EntityViewVisual, CollectionViewVisual, IdleFx, HasIdleFx, OpeningTemplate, Seam)

    void Construct(IObsoleteEntitiesService& obsoleteEntities) { _obsoleteEntities = &obsoleteEntities; }

    void UpdateData() override;
    // Hides the view, and plays the opening in its place. The lid flies off after lidTime seconds.
    void PlayOpening(float lidTime);
    const engine::MaterialRef& DefaultMaterial() const override;

    bool CanHighlight() const override;
    bool IsHighlighting() const override;
    void PlayHighlighting(float seconds) override;

private:
    IObsoleteEntitiesService* _obsoleteEntities = nullptr;
};

}  // namespace game
