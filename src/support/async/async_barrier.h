#pragma once

#include <atomic>
#include <memory>

#include "support/async/async_awaiter.h"

namespace game::support {

// Who awaits it goes on in the first frame that finds it open. Any thread may lock and unlock; locks aren't counted.
class AsyncBarrier final : public IAwaitable<> {
public:
    bool IsLocked() const { return *_isLocked; }
    void Lock() { *_isLocked = true; }
    void Unlock() { *_isLocked = false; }

    AsyncAwaiter<> GetAwaiter() const override {
        return AsyncAwaiter<>([isLocked = _isLocked] { return isLocked->load(); });
    }

private:
    // Shared with the waits, which may outlast the barrier.
    const std::shared_ptr<std::atomic<bool>> _isLocked = std::make_shared<std::atomic<bool>>(false);
};

}  // namespace game::support
