/*
 * Puts a sprite on the icon and scales it by the picture's longer side, anew for each sprite;
 * without a sprite the scale stays as it was.
 */
#include "simulation/views/rewards/reward_icon_view.h"

#include <algorithm>

#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::RewardIconView)

namespace game {

using namespace engine;

void RewardIconView::SetSprite(SpriteRef sprite) {
    Icon->Sprite = sprite;
    UpdateScale();
}

void RewardIconView::UpdateScale() {
    if (!Icon->Sprite) return;
    const Vector2 units = Icon->Sprite->SizeInUnits();
    const float size = std::max(units.X, units.Y) * 100;
    float scale = DefaultScale;
    // The map runs from low to high keys, so the largest threshold that fits wins: with keys 100
    // and 200, size 250 takes the scale of 200, and size 80 keeps DefaultScale. Keys below 1 are
    // ignored.
    for (const auto& [threshold, scaleFromThere] : ScaleDictionary) {
        if (threshold >= 1 && static_cast<float>(threshold) <= size) scale = scaleFromThere;
    }
    ViewTransform->SetLocalScale(kOne3 * scale);
}

}  // namespace game
