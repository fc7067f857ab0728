#include "liveops/events/main/views/main_live_ops_source_visuals.h"

#include <utility>

#include "engine/graphics/sprite_renderer.h"
#include "engine/log/log.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"

DEFINE_COMPONENT(game::MainLiveOpsSourceViewVisual)
DEFINE_COMPONENT(game::MainLiveOpsResourceSourceViewVisual)
DEFINE_COMPONENT(game::MainLiveOpsSourceGeneratorViewVisual)

namespace game {

using namespace engine;

void MainLiveOpsSourceViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    SetMaterial(*PlatformRenderer);
    const ProducingState state = Entity().Get<IProducingComponent>().State;
    if (std::exchange(_lastState, state) == state) return;
    if (state == ProducingState::InProgress) Animator->SetTrigger("Produce");
    if (state == ProducingState::Idle) OnCollected();
}

void MainLiveOpsSourceViewVisual::SetFront(bool isFront) {
    EntityViewVisual::SetFront(isFront);
    SetLayer(PlatformRenderer, isFront);
}

void MainLiveOpsResourceSourceViewVisual::UpdateData() {
    MainLiveOpsSourceViewVisual::UpdateData();
    PlatformRenderer->Owner().SetActive(Entity().IsAvailable());
}

void MainLiveOpsResourceSourceViewVisual::OnCollected() { Animator->SetTrigger("Spawn"); }

void MainLiveOpsSourceGeneratorViewVisual::Init(GameEntityView& view) {
    if (!ProductionFx) LogAssert("Production FX not set on " + view.Owner().Name);
    MainLiveOpsSourceViewVisual::Init(view);
}

void MainLiveOpsSourceGeneratorViewVisual::OnCollected() {
    if (Entity().Get<IProducingComponent>().CurrentLevel == 0) Animator->SetTrigger("Timeout");
}

}  // namespace game
