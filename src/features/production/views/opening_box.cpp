/*
 * Cuts one sprite along a seam into a lid and a box, and plays the opening with them. Play spawns
 * the object where the whole picture stands, gives both parts the same sprite and seam, and sets
 * one timer for the animation and one for the despawn. Show builds the strips that Draw later
 * paints.
 */
#include "features/production/views/opening_box.h"

#include "engine/animation/animator.h"
#include "engine/motion/sequence.h"
#include "engine/render/draw_sprite.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::CutPicture)
DEFINE_COMPONENT(game::OpeningBox)

namespace game {

using namespace engine;

void CutPicture::Show(const SpriteRenderer& whole, const Curve& seam) {
    constexpr float kFarOut = 10;  // beyond any picture
    constexpr int kPiecesBetweenKeys = 6;
    Sprite = whole.Sprite;
    _pieces.clear();
    // With an empty seam each point lies at Y 10: the lower part then spans 10 to -10, and the
    // upper part has no height.
    auto pointAt = [&seam](float x) { return Vector2{x, seam.Empty() ? kFarOut : seam.At(x)}; };
    Vector2 from = pointAt(-kFarOut);
    auto reach = [&](float x) {
        const Vector2 to = pointAt(x);
        const float end = _isAbove ? kFarOut : -kFarOut;
        _pieces.push_back({from, to, Vector2{to.X, end}, Vector2{from.X, end}});
        from = to;
    };
    for (const Curve::Key& key : seam.Keys()) {
        const float start = from.X;
        // The stretch up to the first key is one strip. Between keys at 0 and 1.2 the seam is
        // sampled at 0.2, 0.4 and so on to 1.2.
        const int pieces = start == -kFarOut ? 1 : kPiecesBetweenKeys;
        for (int i = 1; i <= pieces; ++i) reach(start + (key.Time - start) * static_cast<float>(i) / pieces);
    }
    reach(kFarOut);
}

void CutPicture::Draw(DrawList& list, const Affine& worldToScreen) const {
    if (!Sprite || Tint.A <= 0) return;
    const Affine toScreen = worldToScreen * Owner().ToWorld();
    for (const auto& piece : _pieces) DrawPart(list, Place(), toScreen, *Sprite, Material.PaintOf(Tint), piece);
}

void OpeningBox::Play(const Template& source, const SpriteRenderer& whole, const Curve& seam, float lidTime) {
    constexpr float kWholeTime = 1.5f;
    OpeningBox& box = Spawn(source, whole.Owner().Position());
    box._lid->Show(whole, seam);
    box._box->Show(whole, seam);
    After(lidTime, [&box] { box.Owner().Get<Animator>()->SetTrigger("Open"); }).BoundTo(box);
    // Counted from the call to Play, not from the lid: a lidTime of 0.6 leaves 0.9 seconds for the
    // lid's flight.
    After(kWholeTime, [&box] { box.Despawn(); }).BoundTo(box);
}

}  // namespace game
