#include "map/view/scenery/fog_parting.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/render/draw_sprite.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::FogParting)

namespace game {

using namespace engine;

void FogParting::Add(const SpriteRenderer& fog, Vector2 middle) {
    if (!fog.Sprite) return;
    double now = FrameLoop::Current().Clock().Time;
    if (now >= _end) _puffs.clear();

    Vector2 position = fog.Owner().Position().XY();
    Vector2 scale = fog.Owner().Scale().XY() * Vector2{fog.FlipX ? -1.0f : 1.0f, fog.FlipY ? -1.0f : 1.0f};
    // On the ground a step up the screen is twice as long as it looks.
    Vector2 onGround = (position - middle) * Vector2{1, 2};
    Vector2 way = (onGround.Unit() * Vector2{1, 0.5f} + Vector2{0, 0.3f}) * _distance;
    double start = now + onGround.Length() / _waveSpeed;
    _puffs.push_back({fog.Sprite, fog.Tint, fog.Place(), position, scale, way, start});
    _end = std::max(_end, start + _duration);
}

void FogParting::Draw(DrawList& list, const Affine& worldToScreen) const {
    double now = FrameLoop::Current().Clock().Time;
    if (now >= _end) return;
    for (const Puff& puff : _puffs) {
        float done = SmoothStep(static_cast<float>(now - puff.Start) / _duration);
        if (done == 1) continue;
        Color tint = puff.Tint;
        tint.A *= (1 - done) * (1 - done);
        Affine placement = Affine::Placed(puff.Position + puff.Way * done, 0, puff.Scale * (1 + _swell * done));
        DrawSprite(list, puff.Order, worldToScreen * placement, *puff.Sprite, tint);
    }
}

}  // namespace game
