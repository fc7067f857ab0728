#pragma once

#include <functional>

#include "ui/sequence/game_action.h"

namespace game {

// Calls back, then holds its queue for a time.
class PlayEffectAction final : public GameAction {
public:
    PlayEffectAction(std::function<void()> effect, float duration) : _effect(std::move(effect)), _timeLeft(duration) {}
    engine::Task<> Start() override;
    void Update() override;

private:
    std::function<void()> _effect;
    float _timeLeft;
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

}  // namespace game
