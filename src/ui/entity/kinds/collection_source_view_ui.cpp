/*
 * Shows the uses and the countdown of a source while it produces, and its reward once it is ready.
 * DeriveState takes the state straight from the producing component, and the base class hands it
 * to CreateBubbles. Any other state leaves the source without bubbles.
 */
#include "ui/entity/kinds/collection_source_view_ui.h"

#include "controllers/i_entity_controller.h"
#include "engine/scene/define_component.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubbles/resource_source_bubble_idle_view_model.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_RECORD(game::CollectionSourceViewUI::BubblesData)
DEFINE_COMPONENT(game::CollectionSourceViewUI)

using namespace engine;

namespace game {

ProducingState CollectionSourceViewUI::DeriveState() const { return Entity()->Get<IProducingComponent>().State; }

void CollectionSourceViewUI::CreateBubbles(State state) {
    if (!IsOnBoard()) return;
    if (state == State::Ready) ShowReadyBubble(Bubbles.Ready, AtOwnCell(&IEntityController::FinishProducing));
    if (state != State::InProgress) return;

    const auto& source = Entity()->Get<IProducingComponent>();
    auto& usage = ShowBubble<ResourceSourceBubbleIdleViewModel>(Services().Settings.ResourceSourceBubbleIdleTemplate,
                                                                Bubbles.Idle);
    usage.UpdateProgress(source.CurrentLevel, source.MaxLevel);
    usage.Init(source.MaxLevel);
    // No action is passed, so unlike the timer of a ResourceSourceViewUI, this one never offers to
    // complete.
    ShowTimerBubble(Bubbles.InProgress);
}

}  // namespace game
