#pragma once

#include <cstddef>
#include <utility>
#include <vector>

namespace game {

// A request leaves its queue before it is handled, so one that fails doesn't fail again in every frame.
template <class Request>
Request TakeAt(std::vector<Request>& queue, size_t index) {
    Request request = std::move(queue[index]);
    queue.erase(queue.begin() + static_cast<std::ptrdiff_t>(index));
    return request;
}

template <class Request>
Request TakeFirst(std::vector<Request>& queue) {
    return TakeAt(queue, 0);
}

}  // namespace game
