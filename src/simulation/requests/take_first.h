#pragma once

#include <cstddef>
#include <utility>
#include <vector>

namespace game {

// Removes a request from its queue before it is handled, so that a failing one isn't tried again in every frame.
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
