#pragma once

#include "simulation/components/component_interfaces.h"
#include "simulation/views/entity_view_visual.h"

namespace engine {
class Animator;
class ParticleSystem;
}  // namespace engine

namespace game {

class IEntityController;

// A source of chests. It starts to produce as soon as it is shown.
class CollectionSourceViewVisual final : public EntityViewVisual {
public:
    engine::Ref<engine::SpriteRenderer> PlatformRenderer;
    engine::Ref<engine::Animator> Animator;
    engine::Ref<engine::ParticleSystem> IdleFx;
    engine::Ref<engine::ParticleSystem> RechargeFx;
    RECORD_FROM(EntityViewVisual, CollectionSourceViewVisual, PlatformRenderer, Animator, IdleFx, RechargeFx)

    void Construct(IEntityController& entityController) { _entityController = &entityController; }

    void Init(GameEntityView& view) override;
    void UpdateData() override;
    void SetFront(bool isFront) override;
    using EntityViewVisual::SetMaterial;
    void SetMaterial(engine::SpriteRenderer& renderer) override;

    // The animation "Recharge" calls this at its end.
    void OnRechargeAnimation();

private:
    void SetRecharging(bool isRecharging);

    IEntityController* _entityController = nullptr;
    ProducingState _lastState = ProducingState::Idle;
    bool _isRecharging = false;
};

}  // namespace game
