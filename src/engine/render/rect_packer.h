#pragma once

#include <memory>
#include <optional>

#include "engine/math/vector.h"

namespace engine {

// Finds places for rectangles on a page, one after the other.
class RectPacker {
public:
    RectPacker(int width, int height);
    RectPacker(RectPacker&&) noexcept;
    ~RectPacker();
    // The upper left corner of the place; empty when the page is full.
    std::optional<Vector2Int> Add(int width, int height);

private:
    struct State;
    std::unique_ptr<State> _state;
};

}  // namespace engine
