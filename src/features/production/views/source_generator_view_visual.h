#pragma once

#include "simulation/views/entity_view_visual.h"

namespace engine {
class Animator;
class ParticleSystem;
}  // namespace engine

namespace game {

// A generator: it works, and rests when its charges are used up.
class SourceGeneratorViewVisual : public EntityViewVisual {
public:
    engine::Ref<engine::Animator> GeneratorAnimator;
    engine::Ref<engine::Object> DisabledVisual;  // shown while it is on timeout
    engine::Ref<engine::SpriteRenderer> TimeoutRenderer;
    engine::Ref<engine::SpriteRenderer> PlatformRenderer;
    engine::Ref<engine::ParticleSystem> ProductionFx;
    engine::Ref<engine::Object> CooldownObject;  // shown while its timeout is counted down
    RECORD_FROM(EntityViewVisual, SourceGeneratorViewVisual, GeneratorAnimator, DisabledVisual, TimeoutRenderer,
                PlatformRenderer, ProductionFx, CooldownObject)

    void Init(GameEntityView& view) override;
    void UpdateData() override;
    void SetFront(bool isFront) override;

    // The animation "Timeout" calls this when the look may change.
    void OnTimeoutAnimation();

private:
    void SetVisual(bool isOnTimeout);

    bool _wasTimeout = false;
};

}  // namespace game
