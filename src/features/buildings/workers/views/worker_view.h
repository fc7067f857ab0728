#pragma once

#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace engine {
class Animator;
class SpriteRenderer;
}  // namespace engine

namespace game {

class GameEntityView;

// The figure of a worker beside an entity. It is the root of the template "WorkerView".
class WorkerView final : public engine::Component {
public:
    engine::Ref<engine::Animator> Animator;
    engine::Ref<engine::Animator> SpawnAnimator;
    engine::Ref<engine::SpriteRenderer> Renderer;
    engine::Ref<engine::Object> SpawnFX;
    engine::Ref<engine::Object> DespawnFX;
    float DestroyTime = 0;
    RECORD_FROM(engine::Component, WorkerView, Animator, SpawnAnimator, Renderer, SpawnFX, DespawnFX, DestroyTime)

    engine::Ref<GameEntityView> EntityView;

    // It appears after so many seconds.
    void OnSpawn(float delay);
    // Plays its leaving, and then destroys its object.
    void Remove();
    void SetFront(bool isFront);

private:
    void Appear();
    void SetProduction(bool isProducing);

    engine::Tween _appearance;
};

}  // namespace game
