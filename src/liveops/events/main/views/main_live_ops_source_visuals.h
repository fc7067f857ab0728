#pragma once

#include "engine/animation/animator.h"
#include "engine/scene/ref.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/views/entity_view_visual.h"

namespace engine {
class ParticleSystem;
class SpriteRenderer;
}  // namespace engine

namespace game {

class GameEntityView;

// A source of a main event on its platform. It tells its animator of each change of its production.
class MainLiveOpsSourceViewVisual : public EntityViewVisual {
public:
    engine::Ref<engine::SpriteRenderer> PlatformRenderer;
    engine::Ref<engine::Animator> Animator;

    void UpdateData() override;
    void SetFront(bool isFront) override;

    RECORD_FROM(EntityViewVisual, MainLiveOpsSourceViewVisual, PlatformRenderer, Animator)

private:
    virtual void OnCollected() = 0;

    ProducingState _lastState = ProducingState::Idle;
};

class MainLiveOpsResourceSourceViewVisual final : public MainLiveOpsSourceViewVisual {
public:
    void UpdateData() override;

    RECORD_FROM(MainLiveOpsSourceViewVisual, MainLiveOpsResourceSourceViewVisual)

private:
    void OnCollected() override;
};

class MainLiveOpsSourceGeneratorViewVisual final : public MainLiveOpsSourceViewVisual {
public:
    engine::Ref<engine::ParticleSystem> ProductionFx;

    void Init(GameEntityView& view) override;

    RECORD_FROM(MainLiveOpsSourceViewVisual, MainLiveOpsSourceGeneratorViewVisual, ProductionFx)

private:
    void OnCollected() override;
};

}  // namespace game
