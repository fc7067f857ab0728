/*
 * Draws one picture at its object, at its own size, stretched or in tiles. Draw decides whether
 * there is anything to show and whether the material reveals it gradually; DrawWhole then picks
 * the routine for the mode. Flips apply to the drawing and the bounds alike.
 */
#include "engine/graphics/sprite_renderer.h"

#include <cmath>

#include "engine/render/draw_sprite.h"
#include "engine/render/radial_reveal.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(engine::SpriteRenderer)

namespace engine {
namespace {

// The area of all tiles that are at least partly visible.
Rect TilesOver(const Rect& seen, Vector2 tile) {
    // Starting at a whole tile keeps the pattern fixed to the object while the view moves. With
    // tiles 2 wide and a view from 3 to 9, the area runs from 2 to 9.
    Vector2 first{std::floor(seen.Left() / tile.X), std::floor(seen.Bottom() / tile.Y)};
    return Rect::FromCorners(first * tile, {seen.Right(), seen.Top()});
}

}  // namespace

// The origin stays, so the picture is mirrored about its pivot.
Affine SpriteRenderer::Flipped(Affine placement) const {
    if (FlipX) placement.XAxis = -placement.XAxis;
    if (FlipY) placement.YAxis = -placement.YAxis;
    return placement;
}

Rect SpriteRenderer::SizedArea() const {
    // The pivot keeps its relative place: at 0.5 in a picture 2 wide, it is at 1.5 when Size is 6
    // wide, so the area starts at -1.5.
    Vector2 pivot = Sprite->Pivot / Sprite->PixelsPerUnit, natural = Sprite->SizeInUnits();
    return {-pivot.X / natural.X * Size.X, -pivot.Y / natural.Y * Size.Y, Size.X, Size.Y};
}

Rect SpriteRenderer::LocalBounds() const {
    if (!Sprite) return {};
    if (Mode != SpriteMode::Natural) return Flipped({}).Around(SizedArea());
    Vector2 low = (Sprite->Rectangle.Position() - Sprite->Pivot) / Sprite->PixelsPerUnit;
    return Flipped({}).Around(Rect::FromCorners(low, low + Sprite->Rectangle.Size() / Sprite->PixelsPerUnit));
}

Rect SpriteRenderer::Bounds() const { return Owner().ToWorld().Around(LocalBounds()); }

void SpriteRenderer::Draw(DrawList& list, const Affine& worldToScreen) const {
    if (!Sprite || Tint.A <= 0) return;
    if (!Material || Material->RevealReach <= 0) return DrawWhole(list, worldToScreen);
    DrawRevealed(list, Place(), worldToScreen, *Material, [&](DrawList& into) { DrawWhole(into, worldToScreen); });
}

void SpriteRenderer::DrawWhole(DrawList& list, const Affine& worldToScreen) const {
    const engine::Sprite* sprite = Sprite.Get();
    Affine toScreen = Flipped(worldToScreen * Owner().ToWorld());
    Paint paint = Material.PaintOf(Tint);
    switch (Mode) {
        case SpriteMode::Natural: return DrawSprite(list, Place(), toScreen, *sprite, paint);
        case SpriteMode::Stretched: return DrawSliced(list, Place(), toScreen, SizedArea(), *sprite, paint);
        case SpriteMode::Tiled: return DrawTiled(list, Place(), toScreen, SizedArea(), *sprite, paint);
        case SpriteMode::Endless: {
            // Very small tiles aren't drawn, since there would be far too many.
            if (toScreen.MeanScale() * sprite->SizeInUnits().X < 4) return;
            // The visible area is carried back into the object's space, where the tiles are
            // upright even if the object is turned.
            Rect area = TilesOver(toScreen.Inverse().Around(list.Clip()), sprite->SizeInUnits());
            return DrawTiled(list, Place(), toScreen, area, *sprite, paint);
        }
    }
}

}  // namespace engine
