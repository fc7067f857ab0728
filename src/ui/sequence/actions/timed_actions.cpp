#include "ui/sequence/actions/timed_actions.h"

#include "engine/loop/frame_loop.h"
#include "ui/sequence/i_game_sequence_service.h"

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

void PauseAction::Update() {
    _timeLeft -= FrameLoop::Current().Clock().Delta;
    if (_timeLeft <= 0 && !_sequencer.IsPlayerBusy()) SetFinished();
}

}  // namespace game
