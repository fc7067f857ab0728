#pragma once

#include <span>
#include <vector>

#include "engine/math/vector.h"
#include "engine/render/quad.h"

namespace engine {

// Finds the parts of a frame that differ from the one before, tile by tile. Most frames change little, and drawing
// pixels is what takes time.
class ChangedAreas {
public:
    // An area in pixels, and the part of Quads() that draws it.
    struct Area {
        Vector2Int Corner;
        Vector2Int Size;
        size_t FirstQuad;
        size_t QuadCount;
    };

    // Makes the next frame count as completely changed.
    void Forget() { _before.clear(); }
    bool KnowsAFrame() const { return !_before.empty(); }
    // `frame` must be in its final order, and must exist as long as the result is used.
    void Compare(std::span<const Quad> frame, Vector2Int screen);

    std::span<const Area> Areas() const { return _areas; }
    std::span<const Quad> Quads() const { return _quads; }

private:
    static constexpr int kTile = 64;
    struct Tiles {
        int Left, Right, Bottom, Top;  // all included
    };

    void Fingerprint(std::span<const Quad> frame, Vector2Int tiles);
    void AddRun(std::span<const Quad> frame, int row, int left, int right);

    std::vector<uint64_t> _before, _now;  // for each tile, a hash of all quads that touch it, in order
    std::vector<Tiles> _touched;          // the tiles that each quad touches
    std::vector<Area> _areas;
    std::vector<Quad> _chosen;
    std::span<const Quad> _quads;
};

}  // namespace engine
