#include "ui/sequence/actions/timed_actions.h"

#include "engine/loop/frame_loop.h"

namespace game {

using namespace engine;

Task<> PlayEffectAction::Start() {
    if (_effect) _effect();
    co_return;
}

void PlayEffectAction::Update() {
    _timeLeft -= FrameLoop::Current().Clock().Delta;
    if (_timeLeft <= 0) SetFinished();
}

void ExecuteWithDelayAction::Update() {
    _timeLeft -= FrameLoop::Current().Clock().Delta;
    if (_timeLeft > 0) return;
    if (_callback) _callback();
    SetFinished();
}

}  // namespace game
