/*
 * Shows a generator's rank as stars, and its work and its rest as countdowns. StateOfSource picks
 * the state, and CreateBubbles maps it to bubbles; the super worker states use the shared bubbles
 * of EntityViewUI. OnInit asks for updates on free cells and on workers, because the ready bubble
 * depends on room and the super worker bubbles on who is free. While a popup is open, the bubbles
 * of rank, work and reward stay in place.
 */
#include "ui/entity/kinds/source_generator_view_ui.h"

#include "controllers/i_entity_controller.h"
#include "engine/scene/define_component.h"
#include "save/config/entities/generator_configs.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubble_values.h"
#include "ui/entity/bubbles/source_generator_bubble_idle_view_model.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_RECORD(game::SourceGeneratorViewUI::BubblesData)
DEFINE_COMPONENT(game::SourceGeneratorViewUI)

using namespace engine;

namespace game {

void SourceGeneratorViewUI::OnInit() {
    UpdateWithFreeCells();
    UpdateWithWorkers();
}

void SourceGeneratorViewUI::Clear() {
    State state = CurrentState();
    // StepAside() calls this when a popup opens. In these three states both the bubbles and the
    // state are kept, so if nothing has changed when the popup closes, the update merely refreshes
    // them instead of creating them again.
    if (state != State::Idle && state != State::InProgress && state != State::Ready) StatefulViewUI::Clear();
}

GeneratorBubbleState SourceGeneratorViewUI::DeriveState() const {
    return StateOfSource<State>(Services().State, *Entity(), Entity()->Get<SourceGeneratorComponent>().IsOnTimeout);
}

void SourceGeneratorViewUI::CreateBubbles(State state) {
    switch (state) {
        case State::None:
        case State::BeforeTimeout: break;
        case State::Idle: ShowRankStars(); break;
        case State::InProgress:
            // A wait too short to read gets no bubble, though the state is still InProgress.
            if (IsTimerWorthShowing()) ShowTimerBubble(Bubbles.InProgress, [this] { return CompleteAtOnce(); });
            break;
        case State::Ready:
            ShowReadyBubble(Bubbles.Ready, AtOwnCell(&IEntityController::FinishSourceGenerator));
            ShowRankStars();
            break;
        case State::TimeoutInProgress:
            if (!IsTimerWorthShowing()) break;
            ShowTimerBubble(Bubbles.TimeoutInProgress, [this] { return CompleteForFree(Services(), Entity()); });
            break;
        case State::SuperWorkerInProgress: ShowSuperWorkerTimer(); break;
        case State::CanUseSuperWorker: ShowSuperWorkerOffer(); break;
    }
}

void SourceGeneratorViewUI::ShowRankStars() {
    const std::vector<int>& needed = Entity()->ConfigAs<GeneratorConfig>().StarsUpgradeCounts;
    // A generator without rank thresholds gets no stars.
    if (needed.empty()) return;
    const auto& generator = Entity()->Get<SourceGeneratorComponent>();
    int topRank = static_cast<int>(needed.size());
    // The top rank has no next threshold, so it counts as full, and the comparison also keeps the
    // index inside the list. With thresholds {2, 4}, topRank is 2: rank 1 is measured against
    // needed[1] = 4, while rank 2 reads nothing and gets 1.
    float towardsNext = generator.Rank < topRank ? ShareOf(generator.RankProgress, needed[generator.Rank]) : 1;
    auto& stars = ShowBubble<SourceGeneratorBubbleIdleViewModel>(Services().Settings.SourceGeneratorBubbleIdleTemplate,
                                                                 Bubbles.Idle);
    // Ranks start at 0, so there is one more of them than thresholds: {2, 4} makes three.
    stars.Init(topRank + 1);
    stars.SetProgress(static_cast<float>(generator.Rank + 1) + towardsNext);
}

}  // namespace game
