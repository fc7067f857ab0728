#include "ui/sequence/game_sequence.h"

#include <algorithm>

#include "engine/log/log.h"

namespace game {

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
    if (_current && TickAction(*_current)) PlayNext();
}

void GameSequence::PlayNext() {
    if (_pending.empty() || LookAt(Subject) != Presence::Here) return SetFinished();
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
    for (const GameActionPtr& action : _pending) windows += action->CountWindows();
    return windows;
}

}  // namespace game
