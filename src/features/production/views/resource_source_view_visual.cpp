/*
 * Animates a resource source, with its animator disabled at setup and enabled when something is to
 * play. ProduceWithoutWorkers selects who drives it: UpdateData by changes of state, or a caller
 * through SetProduction.
 */
#include "features/production/views/resource_source_view_visual.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/scene/define_component.h"
#include "framework/effects/tween_utils.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::ResourceSourceViewVisual)

namespace game {

void ResourceSourceViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    Animator->SetEnabled(false);
}

void ResourceSourceViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    SetMaterial(*PlatformRenderer);
    PlatformRenderer->Owner().SetActive(Entity().IsAvailable());
    // The platform is refreshed in both modes; what follows belongs to sources that work without
    // workers.
    if (!ProduceWithoutWorkers) return;

    const ProducingState state = Entity().Get<IProducingComponent>().State;
    if (std::exchange(_lastState, state) == state) return;
    if (state == ProducingState::InProgress) PlayProduce();
    if (state == ProducingState::Idle) PlayFor("Spawn", 1);
    // The shaking stops when the harvest is ripe.
    Animator->SetBool("IsReady", state == ProducingState::Ready);
}

void ResourceSourceViewVisual::SetFront(bool isFront) {
    EntityViewVisual::SetFront(isFront);
    SetLayer(PlatformRenderer, isFront);
}

void ResourceSourceViewVisual::SetProduction(bool isProducing) {
    // Ignored in the mode where UpdateData drives the animator, so the two can't send rival
    // triggers.
    if (ProduceWithoutWorkers) return;
    isProducing ? PlayProduce() : PlayFor("Idle", 1);
}

void ResourceSourceViewVisual::PlaySpawn() { PlayFor("Spawn", 2); }

void ResourceSourceViewVisual::PlayProduce() {
    // Producing has no set length, so a switch-off left from PlayFor must not cut it short.
    _switchOff.Kill();
    Animator->SetEnabled(true);
    Animator->SetTrigger("Produce");
}

void ResourceSourceViewVisual::PlayFor(std::string_view trigger, float seconds) {
    // Hands over the earlier tween and keeps the new one, which PlayProduce can then kill.
    _switchOff = SetTrigger(*Animator, trigger, seconds, _switchOff);
}

}  // namespace game
