/*
 * Shows a source that is told to produce when its view is set up, and swaps effects and materials
 * as its state changes. UpdateData reacts to changes of state, not to each refresh. The Disabled
 * material outlasts production: entering InProgress sets the flag for it, and the event at the end
 * of the Recharge clip clears it.
 */
#include "features/production/views/collection_source_view_visual.h"

#include "controllers/i_entity_controller.h"
#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::CollectionSourceViewVisual)
CLIP_EVENTS(game::CollectionSourceViewVisual, OnRechargeAnimation)

namespace game {

void CollectionSourceViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    // Init doesn't wait for production to finish: Forget drops the task.
    _entityController->StartProducing(Entity().X(), Entity().Y()).Forget();
}

void CollectionSourceViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    PlatformRenderer->Owner().SetActive(Entity().IsAvailable());

    const ProducingState state = Entity().Get<IProducingComponent>().State;
    // Stores the new state and compares the old one in a single step. Since _lastState begins as
    // Idle, a first update in Idle plays nothing.
    if (std::exchange(_lastState, state) == state) return;
    if (state == ProducingState::InProgress) {
        IdleFx->Stop();
        RechargeFx->Owner().SetActive(true);
        SetRecharging(true);
    } else if (state == ProducingState::Ready) {
        IdleFx->Play();
        RechargeFx->Owner().SetActive(false);
        Animator->SetTrigger("Recharge");
    }
}

void CollectionSourceViewVisual::SetFront(bool isFront) {
    EntityViewVisual::SetFront(isFront);
    SetLayer(PlatformRenderer, isFront);
}

void CollectionSourceViewVisual::SetMaterial(engine::SpriteRenderer& renderer) {
    EntityViewVisual::SetMaterial(renderer);
    // In other visual states the material set by the base class must stay, so the recharging look
    // applies to Normal alone.
    if (ActiveVisualState != VisualState::Normal) return;
    const auto& material = _isRecharging ? _settings->EntityMaterial.Disabled : _settings->EntityMaterial.Default;
    SetMaterial(renderer, material);
    // The platform is painted along with whichever renderer was passed, so both show the same
    // state.
    SetMaterial(*PlatformRenderer, material);
}

void CollectionSourceViewVisual::OnRechargeAnimation() { SetRecharging(false); }

void CollectionSourceViewVisual::SetRecharging(bool isRecharging) {
    _isRecharging = isRecharging;
    SetMaterial(*MainRenderer);
    SetMaterial(*PlatformRenderer);
}

}  // namespace game
