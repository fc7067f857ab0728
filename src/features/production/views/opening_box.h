#pragma once

#include <array>
#include <vector>

#include "engine/graphics/sprite_renderer.h"
#include "engine/math/curve.h"
#include "framework/pools/poolable_object.h"

namespace game {

// The part of a picture above or below a seam that runs from left to right.
class CutPicture final : public engine::SpriteRenderer {
public:
    // The curve's times and values are the seam's X and Y, in units from the picture's pivot. With an empty curve the
    // whole picture lies below.
    void Show(const engine::SpriteRenderer& whole, const engine::Curve& seam);
    void Draw(engine::DrawList& list, const engine::Affine& worldToScreen) const override;

private:
    bool _isAbove = false;
    std::vector<std::array<engine::Vector2, 4>> _pieces;

    RECORD_FROM(engine::SpriteRenderer, CutPicture, _isAbove)
};

// A box that opens, shown in place of the view of what was opened, and for longer: its animator shakes it, then throws
// the lid off.
class OpeningBox final : public Poolable<OpeningBox> {
public:
    static void Play(const engine::Template& source, const engine::SpriteRenderer& whole, const engine::Curve& seam,
                     float lidTime);

private:
    engine::Ref<CutPicture> _lid;
    engine::Ref<CutPicture> _box;

    RECORD_FROM(PoolableObject, OpeningBox, _lid, _box)
};

}  // namespace game
