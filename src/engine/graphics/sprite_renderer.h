#pragma once

#include "engine/binding/bound.h"
#include "engine/graphics/drawable.h"
#include "engine/graphics/material_ref.h"
#include "engine/graphics/sprite_ref.h"

namespace engine {

enum class SpriteMode : uint8_t {
    Natural,    // at the picture's own size
    Stretched,  // over Size; nine-slice borders keep their width
    Tiled,      // again and again over Size
    Endless,    // again and again over the whole screen: the sea
};
ENUM_NAMES(SpriteMode, Natural, Stretched, Tiled, Endless)

// Shows a picture in the world, with its pivot at the object's position.
class SpriteRenderer : public Drawable {
public:
    SpriteRef Sprite;
    Color Tint;
    MaterialRef Material;  // shared; Material.Own() to change it for this renderer alone
    SpriteMode Mode = SpriteMode::Natural;
    Vector2 Size{1, 1};  // in world units, for the modes that use it
    bool FlipX = false;
    bool FlipY = false;
    RECORD_FROM(Drawable, SpriteRenderer, Sprite, Tint, Material, Mode, Size, FlipX, FlipY)
    BOUND(Sprite, Tint, Material)

    // The area that it covers, in its object's space and in the world. Empty without a picture.
    Rect LocalBounds() const;
    Rect Bounds() const;

    void Draw(DrawList& list, const Affine& worldToScreen) const override;

private:
    void DrawWhole(DrawList& list, const Affine& worldToScreen) const;
    Affine Flipped(Affine placement) const;
    Rect SizedArea() const;
};

}  // namespace engine
