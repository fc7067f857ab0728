#pragma once

#include "simulation/views/entity_view_visual.h"

namespace engine {
class ParticleSystem;
}

namespace game {

// A source of one product, with a picture each for ready, recharging and depleted.
class ProductResourceSourceViewVisual final : public EntityViewVisual {
public:
    engine::Ref<engine::SpriteRenderer> RechargingRenderer;
    engine::Ref<engine::SpriteRenderer> DepletedRenderer;
    engine::Ref<engine::ParticleSystem> CooldownFx;
    engine::Ref<engine::ParticleSystem> BoosterFx;
    float EjectDuration = 0;  // seconds
    RECORD_FROM(EntityViewVisual, ProductResourceSourceViewVisual, RechargingRenderer, DepletedRenderer, CooldownFx,
                BoosterFx, EjectDuration)

    void Init(GameEntityView& view) override;
    void UpdateData() override;
    void SetFront(bool isFront) override;

    void PlayEject();
    void PlayBoosterFx();
    void StopRechargeFx(bool clearParticles);
    // While an animation controls the look, UpdateData doesn't change it.
    void SetManual(bool isManual) { _isManual = isManual; }

private:
    void EndEject();
    void OnCleanup() override { _ejecting.Kill(); }

    bool _isManual = false;
    engine::Tween _ejecting;
};

}  // namespace game
