#pragma once

#include <utility>
#include <vector>

namespace game {

// A request leaves its queue before it is handled, so one that fails doesn't fail again in every frame.
template <class Request>
Request TakeFirst(std::vector<Request>& queue) {
    Request request = std::move(queue.front());
    queue.erase(queue.begin());
    return request;
}

}  // namespace game
