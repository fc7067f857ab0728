/*
 * Places rectangles with stb_rect_pack, which is compiled privately into this unit, one rectangle
 * for each call of Add.
 */
#include "engine/render/rect_packer.h"

#include <vector>

#define STB_RECT_PACK_IMPLEMENTATION
#define STBRP_STATIC
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wunused-function"
#include <stb/stb_rect_pack.h>
#pragma GCC diagnostic pop

namespace engine {

struct RectPacker::State {
    stbrp_context Context;
    std::vector<stbrp_node> Nodes;
};

RectPacker::RectPacker(int width, int height) : _state(std::make_unique<State>()) {
    _state->Nodes.resize(static_cast<size_t>(width));
    // With a node for each column, stb needs no rounding of widths. The context keeps pointers
    // into Nodes and into itself, so State stays at one heap address even when the RectPacker is
    // moved.
    stbrp_init_target(&_state->Context, width, height, _state->Nodes.data(), width);
}

RectPacker::RectPacker(RectPacker&&) noexcept = default;
RectPacker::~RectPacker() = default;

std::optional<Vector2Int> RectPacker::Add(int width, int height) {
    stbrp_rect rect{};
    rect.w = width;
    rect.h = height;
    stbrp_pack_rects(&_state->Context, &rect, 1);
    if (!rect.was_packed) return std::nullopt;
    return Vector2Int{rect.x, rect.y};
}

}  // namespace engine
