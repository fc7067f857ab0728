#include "features/air_ships/views/paid_area_animator.h"

#include <algorithm>

#include "engine/animation/animator.h"
#include "engine/motion/object_tweens.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"
#include "features/air_ships/views/flight_directions.h"
#include "save/config/world/map_configs.h"
#include "save/constants.h"

DEFINE_COMPONENT(game::PaidAreaAnimator)

namespace game {

using namespace engine;

namespace {

const char* SkinOf(const LevelAreaConfig& area) {
    if (area.LevelId == Constants::kZooMap) return "Zoo";
    if (area.LevelId != Constants::kMainMap) return "LiveOps";
    return area.AreaUnlockType == AreaUnlockType::TwistedIAP ? "Twisted" : "Base";
}

}  // namespace

void PaidAreaAnimator::Init(const LevelAreaConfig& area) { _skeleton->SetSkin(SkinOf(area)); }

void PaidAreaAnimator::Spawn() { _animator->SetTrigger("Spawn"); }

void PaidAreaAnimator::Unlock(std::function<void()> onGone) {
    Owner().SetParent(nullptr);
    _animator->SetTrigger("Release");
    _skeleton->SetAnimation(0, "leave", true);
    const float total = flyDelay + flyDuration;
    auto fade = [this, total](float time) {
        // It is invisible for the last fadeDuration of the flight.
        _skeleton->Tint.A = std::clamp((total - fadeDuration - time) / fadeDuration, 0.0f, 1.0f);
    };
    Sequence()
        .Wait(flyDelay)
        .Append(MoveTo(Owner(), Owner().Position() + kDepartingDirection * flyDistance, flyDuration).Ease(Ease::InSine))
        .Insert(0, Animate(0.0f, total, total, fade).Ease(Ease::Linear))
        .Call(std::move(onGone))
        .BoundTo(*this);
}

}  // namespace game
