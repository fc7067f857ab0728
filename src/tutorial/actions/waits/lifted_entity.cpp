/*
 * Brings the visual of one entity to the front and back again; Lift first puts back the one
 * before, and a repeated PutBack finds nothing to do.
 */
#include "tutorial/actions/waits/lifted_entity.h"

#include <utility>

#include "simulation/views/visual_of.h"
#include "tutorial/helper/tutorial_helper.h"

namespace game {

using namespace engine;

void LiftedEntity::Lift(const GameEntity& entity, TutorialHelper& helper) {
    PutBack();
    _helper = helper;
    _visual = VisualOf(entity);
    if (_visual) _visual->SetFront(true);
}

void LiftedEntity::PutBack() {
    Ref<EntityViewVisual> visual = std::exchange(_visual, nullptr);
    if (visual && !(_helper && _helper->IsInFront(*visual))) visual->SetFront(false);
}

}  // namespace game
