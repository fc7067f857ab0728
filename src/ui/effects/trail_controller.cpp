/*
 * Switches an object's trails by type.
 */
#include "ui/effects/trail_controller.h"

#include "engine/scene/define_component.h"

DEFINE_RECORD(game::TrailController::TrailVariant)
DEFINE_COMPONENT(game::TrailController)

namespace game {

void TrailController::InitTrail(TrailType type) {
    // Several variants may share a type. If none has it, all trails are hidden.
    for (const TrailVariant& variant : Trails) variant.Trail->SetActive(variant.Type == type);
}

}  // namespace game
