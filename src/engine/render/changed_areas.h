#pragma once

#include <span>
#include <vector>

#include "engine/math/vector.h"
#include "engine/render/quad.h"

namespace engine {

// Finds where a frame differs from the one before, tile by tile. Most frames change little, and pixels are what costs.
class ChangedAreas {
public:
    // In pixels, with the part of Quads() that paints it.
    struct Area {
        Vector2Int Corner;
        Vector2Int Size;
        size_t FirstQuad;
        size_t QuadCount;
    };

    // The next frame counts as changed everywhere.
    void Forget() { _before.clear(); }
    bool KnowsAFrame() const { return !_before.empty(); }
    // `frame` is in its final order, and must live as long as the answer is used.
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

    std::vector<uint64_t> _before, _now;  // of all that touches a tile, in order
    std::vector<Tiles> _touched;          // by each quad
    std::vector<Area> _areas;
    std::vector<Quad> _chosen;
    std::span<const Quad> _quads;
};

}  // namespace engine
