#pragma once

#include <functional>
#include <memory>

#include "engine/tasks/cancel.h"
#include "engine/tasks/task.h"

namespace engine {

class Component;

// A task that belongs to a component: it ends for good when it is stopped or started anew, and when the component's
// object is hidden or destroyed. Its first step runs inside Start. Every wait in it takes the token:
//
//     _blinking.Start(*this, [this](CancelToken stop) -> Task<> {
//         for (;; Blink()) co_await Seconds(0.5f).ThrowOn(stop);
//     });
class Routine {
public:
    using Body = std::function<Task<>(CancelToken stop)>;

    // Does nothing on a hidden object.
    void Start(Component& owner, Body body);
    void Stop();
    bool IsRunning() const { return !_stop.expired(); }

private:
    std::weak_ptr<CancelSource> _stop;
};

}  // namespace engine
