/*
 * Hashes the quads of a frame tile by tile and turns the tiles whose hash has changed into areas
 * to draw. Compare lets Fingerprint fill _now and _touched, then AddRun collects the quads for
 * each run of changed tiles, and finally _now becomes _before. The resulting quads are either the
 * caller's frame or _chosen, so the next Compare invalidates them.
 */
#include "engine/render/changed_areas.h"

#include <algorithm>
#include <bit>

namespace engine {
namespace {

// Depends on the order of its input, so two overlapping quads that swap places change the hash.
uint64_t Mixed(uint64_t print, uint64_t more) {
    print = (print ^ more) * 0x9E3779B97F4A7C15;
    return print ^ (print >> 32);
}

}  // namespace

void ChangedAreas::Fingerprint(std::span<const Quad> frame, Vector2Int tiles) {
    _now.assign(static_cast<size_t>(tiles.X * tiles.Y), 1);
    _touched.clear();
    auto tileOf = [](float pixel, int count) {
        // Positions outside of the screen count for the nearest border tile; pixel 70 is in tile
        // 1.
        return pixel > 0 ? static_cast<int>(std::min(pixel / kTile, static_cast<float>(count - 1))) : 0;
    };
    for (const Quad& quad : frame) {
        auto [left, right] = std::minmax({quad[0].X, quad[1].X, quad[2].X, quad[3].X});
        auto [bottom, top] = std::minmax({quad[0].Y, quad[1].Y, quad[2].Y, quad[3].Y});
        Tiles touched{tileOf(left, tiles.X), tileOf(right, tiles.X), tileOf(bottom, tiles.Y), tileOf(top, tiles.Y)};
        _touched.push_back(touched);
        uint64_t print = 1;
        for (uint64_t word : std::bit_cast<std::array<uint64_t, sizeof(Quad) / 8>>(quad)) print = Mixed(print, word);
        for (int y = touched.Bottom; y <= touched.Top; ++y) {
            for (int x = touched.Left; x <= touched.Right; ++x)
                _now[y * tiles.X + x] = Mixed(_now[y * tiles.X + x], print);
        }
    }
}

void ChangedAreas::AddRun(std::span<const Quad> frame, int row, int left, int right) {
    size_t first = _chosen.size();
    for (size_t i = 0; i < frame.size(); ++i) {
        const Tiles& touched = _touched[i];
        // Keeps the order of the frame, and thus what covers what.
        if (touched.Bottom <= row && touched.Top >= row && touched.Left <= right && touched.Right >= left)
            _chosen.push_back(frame[i]);
    }
    _areas.push_back({{left * kTile, row * kTile}, {(right - left + 1) * kTile, kTile}, first, _chosen.size() - first});
}

void ChangedAreas::Compare(std::span<const Quad> frame, Vector2Int screen) {
    Vector2Int tiles{std::max(1, (screen.X + kTile - 1) / kTile), std::max(1, (screen.Y + kTile - 1) / kTile)};
    Fingerprint(frame, tiles);
    auto differs = [&](size_t tile) { return _before.size() != _now.size() || _before[tile] != _now[tile]; };
    size_t changed = 0;
    for (size_t tile = 0; tile < _now.size(); ++tile) changed += differs(tile);

    _areas.clear();
    _chosen.clear();
    // Of 100 tiles, 76 changed ones redraw the whole screen, 75 don't.
    if (changed * 4 > _now.size() * 3) {
        _areas.push_back({{}, screen, 0, frame.size()});
        _quads = frame;
    } else {
        for (int y = 0; y < tiles.Y; ++y) {
            for (int x = 0; x < tiles.X; ++x) {
                int left = x;
                while (x < tiles.X && differs(y * tiles.X + x)) ++x;
                // The loop's own ++x then skips a tile already known to be unchanged.
                if (x > left) AddRun(frame, y, left, x - 1);
            }
        }
        _quads = _chosen;
    }
    _before.swap(_now);
}

}  // namespace engine
