/*
 * Plays the arrival and departure of a worker figure and switches the production look of its
 * entity along with them. OnSpawn leads to Appear, at once or after a delay, and Remove ends with
 * the destruction of the object.
 */
#include "features/buildings/workers/views/worker_view.h"

#include "engine/animation/animator.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/motion/sequence.h"
#include "engine/scene/define_component.h"
#include "features/production/views/resource_source_view_visual.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::WorkerView)

namespace game {

using namespace engine;

void WorkerView::OnSpawn(float delay) {
    if (delay <= 0) return Appear();
    _appearance = After(delay, [this] { Appear(); }).BoundTo(*this);
}

void WorkerView::Appear() {
    SpawnFX->SetActive(true);
    SpawnAnimator->SetTrigger("Default");
    SetProduction(true);
}

void WorkerView::Remove() {
    // Without this, a worker removed during his delay would still appear and switch production on
    // again.
    _appearance.Kill();
    DespawnFX->SetActive(true);
    Animator->SetTrigger("Finish");
    After(DestroyTime, [this] { Owner().Destroy(); }).BoundTo(*this);
    SetProduction(false);
}

void WorkerView::SetFront(bool isFront) { Renderer->Layer = EntityLayer(isFront); }

void WorkerView::SetProduction(bool isProducing) {
    // Without an entity view, or with another kind of visual, nothing is switched.
    auto* source = EntityView ? dynamic_cast<ResourceSourceViewVisual*>(EntityView->Visual.Get()) : nullptr;
    if (source) source->SetProduction(isProducing);
}

}  // namespace game
