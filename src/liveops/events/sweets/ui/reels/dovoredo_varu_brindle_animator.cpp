/*
 * Plays the host's reactions one at a time and returns her to the looping "default" animation
 * after each. Init, the two reactions and the idle timer all go through Play, which draws a new
 * idle time, so a reaction also postpones the next idle move.
 */
#include "liveops/events/sweets/ui/reels/dovoredo_varu_brindle_animator.h"

#include "engine/loop/frame_loop.h"
#include "engine/particles/particle_system.h"
#include "engine/random/random.h"
#include "engine/scene/define_component.h"
#include "engine/skeleton/skeleton.h"

DEFINE_COMPONENT(game::DovoredoVaruBrindleAnimator)

namespace game {

using namespace engine;

void DovoredoVaruBrindleAnimator::Play(std::string_view animation) {
    _figure->SetAnimation(0, animation, false);
    _figure->AddAnimation(0, "default", true);
    _idleLeft = Random::Shared().Between(_idleTime.Low, _idleTime.High);
}

void DovoredoVaruBrindleAnimator::Init() { Play("default_first_appearing"); }
void DovoredoVaruBrindleAnimator::PlayHappy() { Play("happy"); }

void DovoredoVaruBrindleAnimator::PlayJackpot() {
    _jackpotEffect->Restart();
    Play("Jackpot");
}

void DovoredoVaruBrindleAnimator::OnUpdate() {
    // The countdown starts at 0, so without Init the first update would already play the idle
    // move.
    _idleLeft -= FrameLoop::Current().Clock().Delta;
    if (_idleLeft <= 0) Play("default_random");
}

}  // namespace game
