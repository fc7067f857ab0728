#pragma once

#include <functional>

#include "ui/sequence/game_action.h"

namespace game {

class IGameSequenceService;

// Calls back, then holds its queue for a time.
class PlayEffectAction final : public GameAction {
public:
    PlayEffectAction(std::function<void()> effect, float duration);
    // It tells how long it takes.
    explicit PlayEffectAction(std::function<float()> effect) : _effect(std::move(effect)) {}
    engine::Task<> Start() override;
    void Update() override;

private:
    std::function<float()> _effect;
    float _timeLeft = 0;
};

// Holds its queue for a time, then calls back.
class ExecuteWithDelayAction final : public GameAction {
public:
    ExecuteWithDelayAction(std::function<void()> callback, float delay)
        : _callback(std::move(callback)), _timeLeft(delay) {}
    void Update() override;

private:
    std::function<void()> _callback;
    float _timeLeft;
};

// Holds its queue for a time, and on while the player is busy: he may have picked up the next item meanwhile.
class PauseAction final : public GameAction {
public:
    PauseAction(const IGameSequenceService& sequencer, float duration) : _sequencer(sequencer), _timeLeft(duration) {}
    void Update() override;

private:
    const IGameSequenceService& _sequencer;
    float _timeLeft;
};

}  // namespace game
