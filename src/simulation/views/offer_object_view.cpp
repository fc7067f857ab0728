/*
 * Shows an offer's item: its config gives the picture, which is scaled to fit and then shifted.
 * Leaving takes two steps, as SelfDestroy only starts the animations and OnDestroyCallback
 * destroys the object.
 */
#include "simulation/views/offer_object_view.h"

#include <algorithm>
#include <stdexcept>

#include "engine/animation/animator.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/i_config_manager.h"
#include "save/config/liveops/offer_configs.h"

DEFINE_COMPONENT(game::OfferObjectView)

namespace game {

using namespace engine;

Task<> OfferObjectView::SetOfferData(const EntityOfferConfig* offer) {
    // Only the pointer is kept, so the offer must outlive its use here, and it may not be null.
    OfferConfig = offer;
    const auto* item = _configs->Get<GameEntityConfig>(offer->TriggerValue);
    if (!item) throw std::invalid_argument("The offer " + offer->Id + " names no item: " + offer->TriggerValue);

    const SpriteRef sprite(item->IconPath);
    const float target = std::max(item->SizeX, item->SizeY) < 2 ? kOneCellSize : kSeveralCellSize;
    const Vector2 size = sprite->SizeInUnits();
    // Pictures are shrunk but never enlarged. For a one-cell item, a longer side of 3.4 units
    // gives 170 / 340 = 0.5, while 1 unit gives 1.7, which is capped at 1.
    const float scale = std::min(1.0f, target / (std::max(size.X, size.Y) * 100));
    EntityTransform->SetLocalScale(kOne3 * scale);

    EntityRenderer->Sprite = sprite;
    const Vector2 toMiddle = size * (sprite->PixelsPerUnit / 2) - sprite->Pivot;
    Object& picture = EntityRenderer->Owner();
    picture.SetLocalPosition(picture.LocalPosition() + Vector3(toMiddle.Y, -toMiddle.X) * (scale / target));
    co_return;
}

void OfferObjectView::SelfDestroy() {
    MainAnimator->SetTrigger("Destroy");
    EntityAnimator->SetTrigger("Destroy");
}

void OfferObjectView::OnDestroyCallback() { Owner().Destroy(); }

}  // namespace game
