#include "features/air_ships/views/paid_island_level_object_animator.h"

#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/skeleton/skeleton.h"

DEFINE_COMPONENT(game::PaidIslandLevelObjectAnimator)

namespace game {

using namespace engine;

void PaidIslandLevelObjectAnimator::PlayOpen() {
    _sequence.Kill();
    _skeleton->Owner().SetActive(true);
    _skeleton->SetAnimation(0, "open", false);
    _sequence = After(_skeleton->Length("open"), [this] { _skeleton->SetAnimation(0, "idle", true); }).BoundTo(*this);
}

}  // namespace game
