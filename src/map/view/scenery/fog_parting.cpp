#include "map/view/scenery/fog_parting.h"

#include <cmath>
#include <numbers>

#include "engine/graphics/sprite_renderer.h"
#include "engine/loop/frame_loop.h"
#include "engine/math/interpolate.h"
#include "engine/render/draw_sprite.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::FogParting)

namespace game {

using namespace engine;

namespace {

// On the ground, a distance upwards is twice as long as it looks on the screen.
Vector2 OnGround(Vector2 way) { return way * Vector2{1, 2}; }

}  // namespace

void FogParting::Part(const SpriteRenderer& cloud, Vector2 middle) {
    if (!cloud.Sprite) return;
    Puff& puff = AddPuff(cloud, middle);
    puff.Order = OrderOf(Layer, Order, puff.Position.Y);
    puff.Way = (OnGround(puff.Position - middle).Unit() * Vector2{1, 0.5f} + Vector2{0, 0.3f}) * _distance;
    puff.Swell = _swell;
}

void FogParting::Melt(const SpriteRenderer& mist, Vector2 middle) {
    if (!mist.Sprite) return;
    Puff& puff = AddPuff(mist, middle);
    if (!_sparks.empty()) puff.Spark = _sparks[_puffs.size() % _sparks.size()];
}

FogParting::Puff& FogParting::AddPuff(const SpriteRenderer& fog, Vector2 middle) {
    double now = FrameLoop::Current().Clock().Time;
    if (now >= _end) _puffs.clear();

    Puff& puff = _puffs.emplace_back();
    puff.Sprite = fog.Sprite;
    puff.Tint = fog.Tint;
    puff.Order = fog.Place();
    puff.Position = fog.Owner().Position().XY();
    puff.Scale = fog.Owner().Scale().XY() * Vector2{fog.FlipX ? -1.0f : 1.0f, fog.FlipY ? -1.0f : 1.0f};
    puff.Start = now + OnGround(puff.Position - middle).Length() / _waveSpeed;
    _end = std::max(_end, puff.Start + _duration);
    return puff;
}

void FogParting::Draw(DrawList& list, const Affine& worldToScreen) const {
    double now = FrameLoop::Current().Clock().Time;
    if (now >= _end) return;
    for (const Puff& puff : _puffs) {
        float age = static_cast<float>(now - puff.Start) / _duration;
        if (age >= 1) continue;
        float done = SmoothStep(age);
        Color tint = puff.Tint;
        tint.A *= (1 - done) * (1 - done);
        Affine placement = Affine::Placed(puff.Position + puff.Way * done, 0, puff.Scale * (1 + puff.Swell * done));
        DrawSprite(list, puff.Order, worldToScreen * placement, *puff.Sprite, tint);
        if (puff.Spark && age > 0) DrawSpark(list, worldToScreen, puff, age);
    }
}

void FogParting::DrawSpark(DrawList& list, const Affine& worldToScreen, const Puff& puff, float done) const {
    float size = std::sin(std::sqrt(done) * std::numbers::pi_v<float>);
    // The mist's pictures are mirrored at random. The sparks use the same scale to fly in different directions.
    Vector2 way{0.2f * puff.Scale.X, 0.8f + 0.2f * puff.Scale.Y};
    Affine placement =
        Affine::Placed(puff.Position + way * _distance * done * (2 - done), 120 * done * puff.Scale.X, {size, size});
    DrawSprite(list, OrderOf(Layer, Order + 1), worldToScreen * placement, *puff.Spark, Paint());
}

}  // namespace game
