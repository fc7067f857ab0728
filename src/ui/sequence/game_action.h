#pragma once

#include <memory>

#include "engine/tasks/task.h"

namespace game {

class WindowType;

// The priorities with a queue of their own. Any other waits in the auto queue, where the smaller number plays first.
inline constexpr int kInputPriority = 0;          // answers a tap: plays beside whatever else does
inline constexpr int kAdditionalPriority = 1000;  // dialogues

// One step of what the game shows: a window, a camera flight, a pause. Only IsFinished moves its queue on.
class GameAction {
public:
    int Priority = kInputPriority;

    virtual ~GameAction() = default;
    bool IsFinished() const { return _isFinished; }
    void SetFinished() { _isFinished = true; }

    // Nobody waits for the task.
    virtual engine::Task<> Start() { return engine::DoneTask(); }
    // Once a tick, from the tick after the start.
    virtual void Update() {}
    // Once, when it is seen finished.
    virtual void Complete() {}
    // Whether it has that window yet to show.
    virtual bool ContainsWindow(const WindowType&) const { return false; }

private:
    bool _isFinished = false;
};

using GameActionPtr = std::shared_ptr<GameAction>;

// For those who play actions. A failure is logged and finishes the action, so that it never blocks a queue.
void StartAction(GameActionPtr action);
// Updates it, and completes it when it has finished; true then.
bool TickAction(GameAction& action);

}  // namespace game
