#pragma once

#include "engine/scene/ref.h"

namespace game {

class EntityViewVisual;
class GameEntity;
class TutorialHelper;

// Draws an entity in front of everything on the board until the step ends.
class LiftedEntity {
public:
    LiftedEntity() = default;
    ~LiftedEntity() { PutBack(); }

    void Lift(const GameEntity& entity, TutorialHelper& helper);
    // Does nothing if the entity is in front for another reason, such as a mask over the map.
    void PutBack();

private:
    engine::Ref<EntityViewVisual> _visual;
    engine::Ref<TutorialHelper> _helper;
};

}  // namespace game
