#include "ui/sequence/game_sequence.h"

#include <algorithm>
#include <utility>

#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"

namespace game {

namespace {

bool IsNeedless(const GameActionPtr& step) { return step->IsFinished() || LookAt(step->Subject) == Presence::Gone; }

}  // namespace

void GameSequence::Append(GameActionPtr action) {
    if (dynamic_cast<GameSequence*>(action.get())) {
        return engine::LogError("Nesting sequence into other sequence is not allowed!");
    }
    _pending.push_back(std::move(action));
}

void GameSequence::Append(std::initializer_list<GameActionPtr> actions) {
    for (const GameActionPtr& action : actions) Append(action);
}

engine::Task<> GameSequence::Start() {
    if (_pending.empty()) engine::LogError("Can't start empty game sequence!");
    PlayNext();
    return engine::DoneTask();
}

void GameSequence::Update() {
    if (!_current || !TickAction(*_current)) return;
    if (!_current->IsLeftBehind()) {
        if (OnStepSeen) engine::Guarded("GameSequence", OnStepSeen);
        return PlayNext();
    }
    _current->BeginAnew();
    _pending.push_front(std::exchange(_current, nullptr));
    SetLeftBehind();
}

void GameSequence::PlayNext() {
    std::erase_if(_pending, IsNeedless);
    const Presence subject = LookAt(Subject);
    if (_pending.empty() || subject == Presence::Gone) return SetFinished();
    if (subject == Presence::Elsewhere) return SetLeftBehind();
    _current = std::move(_pending.front());
    _pending.pop_front();
    StartAction(_current);
}

bool GameSequence::ContainsWindow(const WindowType& windowType) const {
    return std::ranges::any_of(_pending,
                               [&](const GameActionPtr& action) { return action->ContainsWindow(windowType); });
}

int GameSequence::CountWindows() const {
    int windows = _current ? _current->CountWindows() : 0;
    for (const GameActionPtr& action : _pending) windows += IsNeedless(action) ? 0 : action->CountWindows();
    return windows;
}

void GameSequence::PassOver(const WindowType& windowType) {
    for (const GameActionPtr& action : _pending) action->PassOver(windowType);
}

}  // namespace game
