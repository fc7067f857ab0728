#pragma once

#include <mutex>
#include <string>
#include <utility>

#include "engine/container/lifecycle.h"
#include "support/common/instance_template.h"

namespace game::support {

// OnDispose runs only once, even if it throws. Another thread that calls Dispose meanwhile waits for its end.
class Disposable : public engine::IDisposable {
public:
    // Does nothing.
    static engine::IDisposable& Empty() { return InstanceTemplate<EmptyDisposable>::Instance(); }

    void Dispose() final {
        std::lock_guard lock(_lock);
        if (!std::exchange(_disposed, true)) OnDispose();
    }

protected:
    virtual void OnDispose() = 0;

private:
    struct EmptyDisposable final : engine::IDisposable {
        void Dispose() override {}
    };

    std::recursive_mutex _lock;
    bool _disposed = false;
};

}  // namespace game::support
