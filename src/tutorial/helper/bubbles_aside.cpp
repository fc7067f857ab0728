/*
 * Makes bubbles and their colliders ignore taps around a given place, and remembers each one it
 * changed. KeepOff tests a few points through PutAside, and PutBack undoes it all.
 */
#include "tutorial/helper/bubbles_aside.h"

#include <utility>

#include "engine/graphics/camera.h"
#include "engine/loop/frame_loop.h"
#include "engine/scene/object.h"
#include "engine/space/collider.h"
#include "engine/ui/canvas_group.h"
#include "engine/ui/ui.h"
#include "simulation/views/game_entity_view.h"

namespace game {

using namespace engine;

void BubblesAside::KeepOff(const GameEntityView& shown, Vector3 place) {
    constexpr int kFramesBetween = 10;
    constexpr float kFinger = 0.15f;  // fingers miss the exact point by so much
    if (FrameLoop::Current().Clock().Frame % kFramesBetween != 0) return;
    // Tests three heights: for a place at y = 2 these are 2, 1.85 and 2.15.
    for (float beside : {0.f, -kFinger, kFinger}) PutAside(shown, place + Vector3(0, beside));
}

void BubblesAside::PutAside(const GameEntityView& shown, Vector3 place) {
    Ui::Current().Raycast(Camera::Main()->WorldToScreen(place), _hits);
    for (const RaycastHit& hit : _hits) {
        const auto* holder = hit.Target->GetAbove<GameEntityView>();
        auto* bubbles = hit.Target->GetAbove<CanvasGroup>();
        // The shown entity's own bubble keeps taking taps.
        if (!holder || holder == &shown || !bubbles) continue;
        bubbles->BlocksRaycasts = false;
        _aside.emplace_back(*bubbles);
    }
    // The bubble's collider on the board has to go, too, or it would still take the tap for its own entity.
    while (Collider* sign = PickCollider(place.XY())) {
        const auto* holder = sign->Owner().GetAbove<GameEntityView>();
        if (sign->Shape != ColliderShape::Frame || !holder || holder == &shown) break;
        // This also moves the loop on: the next pick can find what lay beneath.
        sign->SetEnabled(false);
        _signs.emplace_back(*sign);
    }
}

void BubblesAside::PutBack() {
    // The exchange empties the list, so a second call, such as the destructor's, changes nothing.
    // Objects that are gone by now are skipped.
    for (const Ref<CanvasGroup>& bubbles : std::exchange(_aside, {})) {
        if (bubbles) bubbles->BlocksRaycasts = true;
    }
    for (const Ref<Collider>& sign : std::exchange(_signs, {})) {
        if (sign) sign->SetEnabled(true);
    }
}

}  // namespace game
