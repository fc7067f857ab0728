#pragma once

#include <array>
#include <vector>

#include "engine/graphics/sprite_renderer.h"
#include "engine/math/curve.h"
#include "framework/pools/poolable_object.h"

namespace game {

// What lies above or below a seam that runs from left to right through a picture.
class CutPicture final : public engine::SpriteRenderer {
public:
    // The seam's times and values are X and Y, in units from the picture's pivot. Without one all lies below.
    void Show(const engine::SpriteRenderer& whole, const engine::Curve& seam);
    void Draw(engine::DrawList& list, const engine::Affine& worldToScreen) const override;

private:
    bool _isAbove = false;
    std::vector<std::array<engine::Vector2, 4>> _pieces;

    RECORD_FROM(engine::SpriteRenderer, CutPicture, _isAbove)
};

// A box that goes open, in place of the one that stood there: its animator shakes it, and throws the lid off when it is
// time. It stays for longer than the view of what was opened.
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
