#pragma once

#include <array>
#include <atomic>
#include <cstdint>
#include <memory>
#include <mutex>
#include <vector>

namespace game::support {

using ByteArray = std::unique_ptr<std::vector<uint8_t>>;

// Keeps up to 50 arrays of each length from 16 bytes to 1 MiB, in powers of two. Several threads may use it.
class ArrayPool {
public:
    // Returns an array of at least this length, with whatever its last user wrote.
    ByteArray Rent(int minLen);
    // Throws std::invalid_argument for an array whose length Rent never returns.
    void Return(ByteArray array);

private:
    static constexpr size_t kSmallest = 16;
    static constexpr size_t kClasses = 17;
    static constexpr size_t kMostPerClass = 50;

    static size_t ClassOf(size_t length);

    std::mutex _mutex;
    std::array<std::vector<ByteArray>, kClasses> _idle;
};

class BufferPoolBase {
public:
    virtual ~BufferPoolBase() = default;
    virtual ByteArray Get(int minLen) = 0;
    virtual void Put(ByteArray buffer) = 0;
};

class CoreBufferPool final : public BufferPoolBase {
public:
    explicit CoreBufferPool(std::shared_ptr<ArrayPool> arrayPool = std::make_shared<ArrayPool>())
        : _arrayPool(std::move(arrayPool)) {}

    ByteArray Get(int minLen) override;
    // Null is ignored.
    void Put(ByteArray buffer) override;
    int InUse() const { return _inUse; }
    // Does nothing, since the pool doesn't list the arrays in use.
    void LogInUse() const {}

private:
    const std::shared_ptr<ArrayPool> _arrayPool;
    std::atomic<int> _inUse = 0;
};

}  // namespace game::support
