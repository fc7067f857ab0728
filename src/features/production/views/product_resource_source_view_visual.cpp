/*
 * Switches between three renderers, so that after a full update exactly one of them is enabled.
 * PlayEject suspends these updates through the manual flag and hides the entity's UI; a timer then
 * calls EndEject, which restores both and refreshes the look.
 */
#include "features/production/views/product_resource_source_view_visual.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/log/log.h"
#include "engine/motion/sequence.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "simulation/components/producer_components.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/hosts/entity_view_ui.h"

DEFINE_COMPONENT(game::ProductResourceSourceViewVisual)

namespace game {

using namespace engine;

void ProductResourceSourceViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    // Reports a missing effect once at setup; the later uses check for it again and skip it.
    if (!CooldownFx) LogAssert("Cooldown FX not set on " + view.Owner().Name);
}

void ProductResourceSourceViewVisual::UpdateData() {
    // Returns before the base update as well, so nothing in the look is refreshed while the flag
    // is set.
    if (_isManual) return;
    EntityViewVisual::UpdateData();
    const bool isDepleted = Entity().Get<ProductSourceComponent>().IsFinished;
    // Depletion wins over a running timer: a finished source counts as depleted even while its
    // timer is active.
    const bool isRecharging = !isDepleted && Entity().Get<IUpdatableEntity>().IsActive;
    MainRenderer->SetEnabled(!isDepleted && !isRecharging);
    RechargingRenderer->SetEnabled(isRecharging);
    DepletedRenderer->SetEnabled(isDepleted);
    if (isDepleted) {
        SetMaterial(*DepletedRenderer);
    } else if (isRecharging) {
        SetMaterial(*RechargingRenderer);
        if (CooldownFx) CooldownFx->Play();
    } else {
        // Passing false lets the particles already in the air die out instead of vanishing.
        StopRechargeFx(false);
    }
}

void ProductResourceSourceViewVisual::SetFront(bool isFront) {
    EntityViewVisual::SetFront(isFront);
    SetLayer(RechargingRenderer, isFront);
    SetLayer(DepletedRenderer, isFront);
}

void ProductResourceSourceViewVisual::PlayEject() {
    View().Effects->PlayAnimation("EjectEntities");
    SetManual(true);
    if (ViewUI()) ViewUI()->SetActive(false);
    // Without AddTweenReference, since a view that moves kills those tweens, and the look would stay frozen.
    _ejecting.Kill();
    // A second eject restarts the wait. With an EjectDuration of 2 and calls at seconds 0 and 1,
    // EndEject runs at second 3.
    _ejecting = After(EjectDuration, [this] { EndEject(); }).BoundTo(*this);
}

void ProductResourceSourceViewVisual::EndEject() {
    // Must come before UpdateData, which would otherwise return at once. The flag is a plain bool,
    // so this also ends a manual phase that another caller began.
    SetManual(false);
    if (ViewUI()) ViewUI()->SetActive(true);
    UpdateData();
}

void ProductResourceSourceViewVisual::PlayBoosterFx() {
    if (BoosterFx) BoosterFx->Play();
}

void ProductResourceSourceViewVisual::StopRechargeFx(bool clearParticles) {
    if (!CooldownFx || !CooldownFx->IsPlaying()) return;
    CooldownFx->Stop(clearParticles ? ParticleStop::Clear : ParticleStop::LetDie);
}

}  // namespace game
