#pragma once

#include "engine/scene/ref.h"

namespace game {

class EntityViewVisual;
class GameEntity;
class TutorialHelper;

// What a step draws over the board, for as long as the step lives.
class LiftedEntity {
public:
    LiftedEntity() = default;
    ~LiftedEntity() { PutBack(); }

    void Lift(const GameEntity& entity, TutorialHelper& helper);
    // The map's blockers keep their own in front.
    void PutBack();

private:
    engine::Ref<EntityViewVisual> _visual;
    engine::Ref<TutorialHelper> _helper;
};

}  // namespace game
