/*
 * Shows the bubble that fits the stage of a product source. DeriveState turns the timer and the
 * finished flag into one state, CreateBubbles builds the bubble for it, and RefreshBubbles updates
 * what is already there. Until the source is finished, the state is InProgress or Ready; after
 * that it is one of the three Final states.
 */
#include "features/buildings/products/ui/product_resource_source_view_ui.h"

#include "controllers/i_entity_controller.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "save/config/entities/source_configs.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubbles/resource_source_bubble_idle_view_model.h"
#include "ui/entity/bubbles/resource_source_bubble_ready_view_model.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_RECORD(game::ProductResourceSourceViewUI::BubblesData)
DEFINE_COMPONENT(game::ProductResourceSourceViewUI)

namespace game {

using namespace engine;

void ProductResourceSourceViewUI::CreateLiveOpsUI() {
    // Before the last level the base method isn't called, so nothing is created.
    if (Entity() && Entity()->Get<ProductSourceComponent>().IsOnLastLevel()) EntityViewUI::CreateLiveOpsUI();
}

ProductSourceBubbleState ProductResourceSourceViewUI::DeriveState() const {
    const auto& timer = Entity()->Get<IUpdatableEntity>();
    if (!Entity()->Get<ProductSourceComponent>().IsFinished) return timer.IsActive ? State::InProgress : State::Ready;
    // A running timer outweighs a finished one. With neither, the clearing hasn't been started:
    // FinalIdle.
    return timer.IsActive ? State::FinalInProgress : timer.IsFinished ? State::FinalReady : State::FinalIdle;
}

void ProductResourceSourceViewUI::CreateBubbles(State state) {
    // Off the board there is no bubble, whatever the state.
    if (!IsOnBoard()) return;
    switch (state) {
        case State::None:
        case State::InProgress: break;  // the source's own picture shows that
        case State::Ready: ShowHarvest(); break;
        case State::FinalIdle: ShowLastUse(); break;
        case State::FinalInProgress:
            // A clearing with a short timer runs without any bubble.
            if (IsTimerWorthShowing()) ShowTimerBubble(Bubbles.FinalInProgress, [this] { return CompleteAtOnce(); });
            break;
        case State::FinalReady:
            ShowReadyBubble(Bubbles.FinalReady, AtOwnCell(&IEntityController::FinishProducing));
            break;
    }
}

void ProductResourceSourceViewUI::RefreshBubbles() {
    // Only ShowHarvest sets this reference, and a refresh can also come in a state without a
    // harvest bubble.
    if (_harvest) _harvest->UpdateState({});
    RefreshReadyBubble();
}

void ProductResourceSourceViewUI::ShowHarvest() {
    _harvest = ShowBubble<ResourceSourceBubbleReadyViewModel>(Services().Settings.ResourceSourceBubbleReadyTemplate,
                                                              Bubbles.Ready);
    // A tap on the bubble calls the same controller method as a tap on a ripe source in
    // ProductResourceSourcePopupUI.
    _harvest->Init(Entity()->ConfigAs<ProductSourceConfig>().Product,
                   AsTap(AtOwnCell(&IEntityController::ProcessProductProducer)));
}

void ProductResourceSourceViewUI::ShowLastUse() {
    auto& bubble = ShowBubble<ResourceSourceBubbleIdleViewModel>(Services().Settings.ResourceSourceBubbleIdleTemplate,
                                                                 Bubbles.FinalIdle);
    // Clearing is a single use, so the progress is fixed at one step instead of being worked out
    // from the levels, as it is for harvests.
    bubble.UsageProgressCurrent = 1;
    bubble.UsageProgressNext = 1;
    bubble.IsWithProgress = true;
    bubble.Init(1);
}

}  // namespace game
