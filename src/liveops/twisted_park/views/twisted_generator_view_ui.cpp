#include "liveops/twisted_park/views/twisted_generator_view_ui.h"

#include "controllers/i_entity_controller.h"
#include "engine/scene/define_component.h"
#include "liveops/twisted_park/i_park_healing_live_ops_service.h"
#include "liveops/twisted_park/i_twisted_area_service_adapter.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubbles/resource_source_bubble_idle_view_model.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_RECORD(game::TwistedGeneratorViewUI::BubblesData)
DEFINE_COMPONENT(game::TwistedGeneratorViewUI)

namespace game {

bool IsTwistedSourceAwake(const IParkHealingLiveOpsService& parkHealing, const ITwistedAreaServiceAdapter& areas) {
    return parkHealing.IsActive() || areas.IsAllAreasHealed();
}

void TwistedGeneratorViewUI::OnInit() {
    UpdateWithFreeCells();
    UpdateWithWorkers();
}

TwistedGeneratorBubbleState TwistedGeneratorViewUI::DeriveState() const {
    if (!IsTwistedSourceAwake(*_parkHealing, *_areas)) return State::Unavailable;
    return StateOfSource<State>(Services().State, *Entity(), Entity()->Get<TwistedGeneratorComponent>().IsOnTimeout);
}

void TwistedGeneratorViewUI::CreateBubbles(State state) {
    switch (state) {
        case State::None:
        case State::BeforeTimeout:
        case State::Unavailable: break;
        case State::Idle: ShowUses(); break;
        case State::InProgress:
            if (IsTimerWorthShowing()) ShowTimerBubble(Bubbles.InProgress, [this] { return CompleteAtOnce(); });
            break;
        case State::Ready: ShowReadyBubble(Bubbles.Ready, AtOwnCell(&IEntityController::FinishSourceGenerator)); break;
        case State::TimeoutInProgress:
            if (!IsTimerWorthShowing()) break;
            ShowTimerBubble(Bubbles.TimeoutInProgress, [this] { return CompleteForFree(Services(), Entity()); });
            break;
        case State::SuperWorkerInProgress: ShowSuperWorkerTimer(); break;
        case State::CanUseSuperWorker: ShowSuperWorkerOffer(); break;
    }
}

void TwistedGeneratorViewUI::ShowUses() {
    const auto& source = Entity()->Get<TwistedGeneratorComponent>();
    if (source.CurrentLevel == 0) return;
    auto& bubble = ShowBubble<ResourceSourceBubbleIdleViewModel>(Services().Settings.ResourceSourceBubbleIdleTemplate,
                                                                 Bubbles.Idle);
    bubble.UpdateProgress(source.CurrentLevel, source.MaxLevel);
    bubble.UpdateResources(source.RequiredResources);
    bubble.Init(source.MaxLevel);
}

}  // namespace game
