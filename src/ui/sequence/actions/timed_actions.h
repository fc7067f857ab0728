#pragma once

#include <functional>

#include "ui/sequence/game_action.h"

namespace game {

class IGameSequenceService;

// Calls a function, then waits for a time before the queue goes on.
class PlayEffectAction final : public GameAction {
public:
    PlayEffectAction(std::function<void()> effect, float duration);
    // The function returns how long its effect takes.
    explicit PlayEffectAction(std::function<float()> effect) : _effect(std::move(effect)) {}
    engine::Task<> Start() override;
    void Update() override;

private:
    std::function<float()> _effect;
    float _timeLeft = 0;
};

// Waits for a time, then calls a function.
class ExecuteWithDelayAction final : public GameAction {
public:
    ExecuteWithDelayAction(std::function<void()> callback, float delay)
        : _callback(std::move(callback)), _timeLeft(delay) {}
    void Update() override;

private:
    std::function<void()> _callback;
    float _timeLeft;
};

// Waits for a time, and longer while the player is busy: he may already be dragging the next item.
class PauseAction final : public GameAction {
public:
    PauseAction(const IGameSequenceService& sequencer, float duration) : _sequencer(sequencer), _timeLeft(duration) {}
    void Update() override;

private:
    const IGameSequenceService& _sequencer;
    float _timeLeft;
};

}  // namespace game
