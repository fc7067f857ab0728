#pragma once

#include <atomic>
#include <memory>

#include "support/async/async_awaiter.h"

namespace game::support {

// Tasks that await the barrier continue in the first frame in which it is open. Any thread may lock and unlock it;
// locks aren't counted.
class AsyncBarrier final : public IAwaitable<> {
public:
    bool IsLocked() const { return *_isLocked; }
    void Lock() { *_isLocked = true; }
    void Unlock() { *_isLocked = false; }

    AsyncAwaiter<> GetAwaiter() const override {
        return AsyncAwaiter<>([isLocked = _isLocked] { return isLocked->load(); });
    }

private:
    // Shared with the waiting tasks, which may outlive the barrier.
    const std::shared_ptr<std::atomic<bool>> _isLocked = std::make_shared<std::atomic<bool>>(false);
};

}  // namespace game::support
