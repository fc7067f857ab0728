#pragma once

#include <span>
#include <vector>

#include "engine/math/rect.h"
#include "engine/render/draw_order.h"
#include "engine/render/quad.h"

namespace engine {

// Collects the quads of a frame, in any order and in screen pixels, and sorts them. Keeps its memory between frames.
class DrawList {
public:
    void Begin(Vector2Int screenSize);

    void Add(DrawOrder order, std::span<const Quad> quads);
    void Add(DrawOrder order, const Quad& quad) { Add(order, std::span(&quad, 1)); }

    // Everything that is added between these two is sorted among itself and drawn as one item. Groups may be nested.
    void BeginGroup(DrawOrder order);
    void EndGroup();

    // Cuts off what lies outside of this and all outer clip rectangles.
    void PushClip(const Rect& screen);
    void PopClip();
    const Rect& Clip() const { return _clips.back(); }

    // Fades everything that was added since QuadCount() was `first`.
    void FadeSince(size_t first, float opacity);

    Vector2Int ScreenSize() const { return _screenSize; }
    size_t QuadCount() const { return _quads.size(); }

    // Sorts the items and copies their quads. `target` must have room for QuadCount() quads.
    void WriteSorted(Quad* target);

private:
    struct Item {
        uint64_t Key;
        uint32_t Position;
        uint32_t FirstQuad;
        uint32_t QuadCount;
    };
    struct Group {
        uint64_t Key;
        size_t FirstItem;
    };

    void AddClipped(const Quad& quad);
    static void Sort(std::span<Item> items);

    Vector2Int _screenSize;
    std::vector<Quad> _quads;
    std::vector<Item> _items;
    std::vector<Group> _groups;
    std::vector<Rect> _clips;
};

}  // namespace engine
