/*
 * Lends byte arrays and takes them back for reuse, grouped in classes of doubling length.
 * Ownership moves with the pointer, so an array is either idle here or with its user.
 * CoreBufferPool adds a count of the arrays in use.
 */
#include "support/utils/sockets/buffer_pool.h"

#include <algorithm>
#include <bit>
#include <stdexcept>

namespace game::support {

// 16 gives class 0, 17 gives 1 and 100 gives 3, which is 128 bytes. 0 wraps round to a class far
// out of range.
size_t ArrayPool::ClassOf(size_t length) { return std::bit_width((length - 1) / kSmallest); }

ByteArray ArrayPool::Rent(int minLen) {
    if (minLen < 0) throw std::invalid_argument("no array has a negative length");
    size_t fitting = ClassOf(minLen);
    // These arrays have the exact length, and Return frees them.
    if (minLen == 0 || fitting >= kClasses) return std::make_unique<std::vector<uint8_t>>(minLen);

    std::lock_guard lock(_mutex);
    // The next class is tried before allocating, so a request for 100 may get 256 bytes.
    for (size_t tried : {fitting, fitting + 1}) {
        if (tried == kClasses || _idle[tried].empty()) continue;
        ByteArray array = std::move(_idle[tried].back());
        _idle[tried].pop_back();
        return array;
    }
    return std::make_unique<std::vector<uint8_t>>(kSmallest << fitting);
}

void ArrayPool::Return(ByteArray array) {
    size_t fitting = ClassOf(array->size());
    if (array->empty() || fitting >= kClasses) return;
    if (array->size() != kSmallest << fitting) throw std::invalid_argument("this array is not from the pool");
    std::lock_guard lock(_mutex);
    if (_idle[fitting].size() < kMostPerClass) _idle[fitting].push_back(std::move(array));
}

ByteArray CoreBufferPool::Get(int minLen) {
    ByteArray buffer = _arrayPool->Rent(minLen);
    ++_inUse;
    return buffer;
}

void CoreBufferPool::Put(ByteArray buffer) {
    if (!buffer) return;
    _arrayPool->Return(std::move(buffer));
    // Not reached if Return throws, so a refused array leaves the count unchanged.
    --_inUse;
}

}  // namespace game::support
