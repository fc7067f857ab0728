#pragma once

#include <algorithm>
#include <deque>
#include <functional>
#include <initializer_list>

#include "ui/sequence/game_action.h"

namespace game {

// Actions that play one after another, queued as one. Only the sequence's own priority counts. A step is skipped if its
// own subject is gone, or if the player has already seen it.
class GameSequence final : public GameAction {
public:
    explicit GameSequence(int priority) { Priority = priority; }

    // If the action is a sequence itself, it isn't added, and an error is logged.
    void Append(GameActionPtr action);
    void Append(std::initializer_list<GameActionPtr> actions);
    GameAction& LastStep() { return *_pending.back(); }
    // For steps that the player has already seen. Call it before the start.
    void Skip(size_t steps) { _pending.erase(_pending.begin(), _pending.begin() + std::min(steps, _pending.size())); }
    // Called each time the player has seen a step.
    std::function<void()> OnStepSeen;

    // After the end, this is still the last action.
    const GameActionPtr& CurrentAction() const { return _current; }
    // The current action or else the first pending one that is a T and that the filter accepts; null when there is
    // none.
    template <class T, class Filter>
    T* TryGetAction(Filter filter) const {
        if (auto* typed = dynamic_cast<T*>(_current.get()); typed && filter(*typed)) return typed;
        for (const GameActionPtr& action : _pending) {
            if (auto* typed = dynamic_cast<T*>(action.get()); typed && filter(*typed)) return typed;
        }
        return nullptr;
    }

    engine::Task<> Start() override;
    void Update() override;
    bool ContainsWindow(const WindowType& windowType) const override;
    int CountWindows() const override;
    void PassOver(const WindowType& windowType) override;

private:
    void PlayNext();

    std::deque<GameActionPtr> _pending;
    GameActionPtr _current;
};

}  // namespace game
