#pragma once

#include "features/buildings/workers/worker_animation_data.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/views/entity_view_visual.h"

namespace engine {
class Animator;
}

namespace game {

// A bush, rock or tree. Its animator runs only while it works, and for a moment after a trigger.
class ResourceSourceViewVisual : public EntityViewVisual, public IWorkerAnimationDataProvider {
public:
    bool IsBarrage = false;
    engine::Ref<engine::SpriteRenderer> PlatformRenderer;
    engine::Ref<engine::Animator> Animator;
    WorkerAnimationData WorkerAnimation;
    bool ProduceWithoutWorkers = false;  // its animation follows its own state, not the arrival of workers
    RECORD_FROM(EntityViewVisual, ResourceSourceViewVisual, IsBarrage, PlatformRenderer, Animator, WorkerAnimation,
                ProduceWithoutWorkers)

    void Init(GameEntityView& view) override;
    void UpdateData() override;
    void SetFront(bool isFront) override;
    const WorkerAnimationData& GetWorkerAnimationData() const override { return WorkerAnimation; }

    // Called when a worker arrives (true) or leaves (false).
    void SetProduction(bool isProducing);
    // Called when it has dropped its rewards.
    void PlaySpawn();

private:
    void PlayProduce();
    void PlayFor(std::string_view trigger, float seconds);
    void OnCleanup() override { _switchOff.Kill(); }

    ProducingState _lastState = ProducingState::Idle;
    engine::Tween _switchOff;
};

}  // namespace game
