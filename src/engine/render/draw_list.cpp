/*
 * Stores quads in the order they arrive, and sorts only the items, each of which stands for a run
 * of quads with one key. Begin must come first in a frame, as it sets the outermost clip rectangle
 * that the others build on; WriteSorted comes last, when all groups are closed.
 */
#include "engine/render/draw_list.h"

#include <algorithm>
#include <cassert>
#include <cstring>

#include "engine/render/clip_quad.h"

namespace engine {

void DrawList::Begin(Vector2Int screenSize) {
    _screenSize = screenSize;
    _quads.clear();
    _items.clear();
    _groups.clear();
    _clips.assign(1, Rect::FromCorners({}, Vector2(screenSize)));
}

void DrawList::Add(DrawOrder order, std::span<const Quad> quads) {
    auto first = static_cast<uint32_t>(_quads.size());
    for (const Quad& quad : quads) AddClipped(quad);
    auto count = static_cast<uint32_t>(_quads.size()) - first;
    if (count == 0) return;
    uint64_t key = order.Key();
    // An item from before the group must not grow, or quads of the group would be drawn outside of
    // it. The end of the run is compared too, since after EndGroup the last item needn't hold the
    // newest quads.
    size_t groupStart = _groups.empty() ? 0 : _groups.back().FirstItem;
    if (_items.size() > groupStart && _items.back().Key == key &&
        _items.back().FirstQuad + _items.back().QuadCount == first) {
        _items.back().QuadCount += count;
        return;
    }
    _items.push_back({key, static_cast<uint32_t>(_items.size()), first, count});
}

void DrawList::AddClipped(const Quad& quad) {
    const Rect& clip = _clips.back();
    auto [left, right] = std::minmax({quad[0].X, quad[1].X, quad[2].X, quad[3].X});
    auto [bottom, top] = std::minmax({quad[0].Y, quad[1].Y, quad[2].Y, quad[3].Y});
    if (right <= clip.Left() || left >= clip.Right() || top <= clip.Bottom() || bottom >= clip.Top()) return;
    // The card itself cuts off everything outside of the screen.
    bool inside = left >= clip.Left() && right <= clip.Right() && bottom >= clip.Bottom() && top <= clip.Top();
    if (inside || _clips.size() == 1)
        _quads.push_back(quad);
    else
        ClipQuad(quad, clip, _quads);
}

void DrawList::FadeSince(size_t first, float opacity) {
    // Works because quads stay in the order of arrival; sorting moves only items.
    for (Quad& quad : std::span(_quads).subspan(first)) {
        for (Vertex& corner : quad) corner.Fade(opacity);
    }
}

void DrawList::BeginGroup(DrawOrder order) { _groups.push_back({order.Key(), _items.size()}); }

void DrawList::EndGroup() {
    assert(!_groups.empty());
    Group group = _groups.back();
    _groups.pop_back();
    std::span items = std::span(_items).subspan(group.FirstItem);
    Sort(items);
    // Items 4 and 5 with keys 8 and 3 swap, then both get the group's key and the positions 4 and
    // 5. So later sorting keeps their order.
    for (size_t i = 0; i < items.size(); ++i) {
        items[i].Key = group.Key;
        items[i].Position = static_cast<uint32_t>(group.FirstItem + i);
    }
}

// Already contains all outer rectangles, so AddClipped checks only the last one.
void DrawList::PushClip(const Rect& screen) { _clips.push_back(_clips.back().Intersection(screen)); }

void DrawList::PopClip() {
    assert(_clips.size() > 1);
    _clips.pop_back();
}

void DrawList::Sort(std::span<Item> items) {
    // Positions settle equal keys, so items keep the order of adding although std::sort isn't
    // stable.
    auto before = [](const Item& a, const Item& b) { return a.Key != b.Key ? a.Key < b.Key : a.Position < b.Position; };
    if (!std::is_sorted(items.begin(), items.end(), before)) std::sort(items.begin(), items.end(), before);
}

void DrawList::WriteSorted(Quad* target) {
    assert(_groups.empty());
    Sort(_items);
    for (const Item& item : _items) {
        std::memcpy(static_cast<void*>(target), &_quads[item.FirstQuad], item.QuadCount * sizeof(Quad));
        target += item.QuadCount;
    }
}

}  // namespace engine
