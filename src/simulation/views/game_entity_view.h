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

// The part of an entity's picture that all kinds share. The visual systems make and end it, by requests.
class GameEntityView final : public engine::Component {
public:
    engine::Ref<EntityBackContainerView> BackView;  // may be absent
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
    engine::Vector2Int VisualPosition;  // the cell at which a drag shows it
    bool IsTemp = false;                // has no entity on the map

    void Construct(IEntityMap& entityMap) { _entityMap = &entityMap; }

    int X() const;
    int Y() const;
    int SizeX() const;
    int SizeY() const;

    // Cleans the visual up and destroys the object, at once.
    void Destroy();

private:
    void OnStarted() override;

    IEntityMap* _entityMap = nullptr;
};

}  // namespace game
