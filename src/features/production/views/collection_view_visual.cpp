/*
 * Shows a chest, highlights it on request and hands over to a separate box object when it opens.
 * The optional IdleFx decides whether highlighting is possible, while HasIdleFx separately governs
 * the idle light and the default material.
 */
#include "features/production/views/collection_view_visual.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/motion/sequence.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "features/production/views/opening_box.h"
#include "liveops/framework/i_obsolete_entities_service.h"
#include "simulation/effects/view_visual_effects_controller.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::CollectionViewVisual)

namespace game {

void CollectionViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    // Comes after the base update, so that the Inaccessible material is laid over the look chosen
    // there.
    if (_obsoleteEntities->IsEntityObsolete(Entity()))
        SetMaterial(*MainRenderer, _settings->EntityMaterial.Inaccessible);
    if (HasIdleFx && Entity().IsAvailable()) View().Effects->StartLightIdle();
}

void CollectionViewVisual::PlayOpening(float lidTime) {
    // Must run before the view is hidden: the box takes its sprite and position from this view's
    // renderer.
    OpeningBox::Play(*OpeningTemplate, *MainRenderer, Seam, lidTime);
    View().Owner().SetActive(false);
}

const engine::MaterialRef& CollectionViewVisual::DefaultMaterial() const {
    return HasIdleFx ? _settings->EntityMaterial.Lighter : EntityViewVisual::DefaultMaterial();
}

bool CollectionViewVisual::CanHighlight() const { return static_cast<bool>(IdleFx); }

bool CollectionViewVisual::IsHighlighting() const { return IdleFx && IdleFx->IsPlaying(); }

void CollectionViewVisual::PlayHighlighting(float seconds) {
    // Guards the dereference below, so a call on a chest without IdleFx does nothing.
    if (!CanHighlight()) return;
    engine::ParticleSystem& fx = *IdleFx;
    fx.Play();
    // OnKill, because a view that moves kills the wait, and the sparks would never stop.
    AddTweenReference(engine::Sequence().Wait(seconds).OnRealTime().OnKill([&fx] { fx.Stop(); }).BoundTo(fx));
}

}  // namespace game
