#include "features/production/views/source_generator_view_visual.h"

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/log/log.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::SourceGeneratorViewVisual)
CLIP_EVENTS(game::SourceGeneratorViewVisual, OnTimeoutAnimation)

namespace game {

void SourceGeneratorViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    _wasTimeout = Entity().Get<SourceGeneratorComponent>().IsOnTimeout;
    DisabledVisual->SetActive(_wasTimeout);
    if (!ProductionFx) engine::LogAssert("Production FX not set on " + view.Owner().Name);
}

void SourceGeneratorViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    SetMaterial(*PlatformRenderer);
    SetMaterial(*TimeoutRenderer);
    const bool isOnTimeout = Entity().Get<SourceGeneratorComponent>().IsOnTimeout;
    const bool isCounting = Entity().Get<IUpdatableEntity>().IsActive;
    if (isOnTimeout != _wasTimeout) SetVisual(isOnTimeout);

    // Both triggers may wait for "Timeout" to end, so only the latest is kept.
    const bool isWorking = isCounting && !isOnTimeout;
    GeneratorAnimator->ResetTrigger(isWorking ? "Idle" : "Working");
    GeneratorAnimator->SetTrigger(isWorking ? "Working" : "Idle");
    CooldownObject->SetActive(isOnTimeout && isCounting);
}

void SourceGeneratorViewVisual::SetFront(bool isFront) {
    EntityViewVisual::SetFront(isFront);
    SetLayer(TimeoutRenderer, isFront);
    SetLayer(PlatformRenderer, isFront);
}

void SourceGeneratorViewVisual::SetVisual(bool isOnTimeout) {
    GeneratorAnimator->SetTrigger("Timeout");
    _wasTimeout = isOnTimeout;
}

void SourceGeneratorViewVisual::OnTimeoutAnimation() { DisabledVisual->SetActive(_wasTimeout); }

}  // namespace game
