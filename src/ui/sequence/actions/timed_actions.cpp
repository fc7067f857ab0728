#include "ui/sequence/actions/timed_actions.h"

#include "engine/loop/frame_loop.h"
#include "ui/sequence/i_game_sequence_service.h"

namespace game {

using namespace engine;

PlayEffectAction::PlayEffectAction(std::function<void()> effect, float duration)
    : PlayEffectAction([effect = std::move(effect), duration] {
          if (effect) effect();
          return duration;
      }) {}

Task<> PlayEffectAction::Start() {
    _timeLeft = _effect();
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
