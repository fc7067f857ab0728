#pragma once

#include "engine/math/vector.h"
#include "engine/scene/component.h"
#include "simulation/entities/entity_ptr.h"

namespace engine {
class Animator;
}

namespace game {

class AnimationParticleTrigger;
class AnimationPoolableAnimatorTrigger;
class AnimationPoolableParticleTrigger;
class EntityBackContainerView;
class EntityViewVisual;
class IEntityMap;
class ViewVisualEffectsController;

// The part of an entity's view that all kinds have. Visual systems create and destroy it on request.
class GameEntityView final : public engine::Component {
public:
    engine::Ref<EntityBackContainerView> BackView;  // may be null
    engine::Ref<ViewVisualEffectsController> Effects;
    engine::Ref<AnimationParticleTrigger> CommonTrigger;
    engine::Ref<AnimationPoolableAnimatorTrigger> AnimatorTrigger;
    engine::Ref<AnimationPoolableParticleTrigger> ParticlesTrigger;
    engine::Ref<engine::Animator> Animator;
    engine::Ref<engine::Object> VisualRoot;
    RECORD_FROM(engine::Component, GameEntityView, BackView, Effects, CommonTrigger, AnimatorTrigger, ParticlesTrigger,
                Animator, VisualRoot)

    EntityPtr Entity;
    engine::Ref<EntityViewVisual> Visual;
    engine::Vector2Int VisualPosition;  // the cell on which it is shown during a drag
    bool IsTemp = false;                // there is no entity on the map for it

    void Construct(IEntityMap& entityMap) { _entityMap = &entityMap; }

    int X() const;
    int Y() const;
    int SizeX() const;
    int SizeY() const;

    // Cleans up the visual, and destroys the object at once.
    void Destroy();

private:
    void OnStarted() override;

    IEntityMap* _entityMap = nullptr;
};

}  // namespace game
