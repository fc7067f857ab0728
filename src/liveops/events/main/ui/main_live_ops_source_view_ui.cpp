#include "liveops/events/main/ui/main_live_ops_source_view_ui.h"

#include <string>

#include "controllers/i_entity_controller.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "save/wallet/i_wallet.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubbles/resource_source_bubble_idle_view_model.h"
#include "ui/entity/bubbles/source_generator_bubble_idle_view_model.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_RECORD(game::MainLiveOpsSourceViewUI::BubblesData)
DEFINE_COMPONENT(game::MainLiveOpsSourceViewUI)
DEFINE_COMPONENT(game::MainLiveOpsResourceSourceViewUI)
DEFINE_COMPONENT(game::MainLiveOpsSourceGeneratorViewUI)

namespace game {

using namespace engine;

ProducingState MainLiveOpsSourceViewUI::DeriveState() const { return Entity()->Get<IProducingComponent>().State; }

void MainLiveOpsResourceSourceViewUI::OnInit() {
    MainLiveOpsSourceViewUI::OnInit();
    Services().Wallet.OnCurrencyChanged.Add(*this, [this](const std::string&) { CountResources(); });
}

void MainLiveOpsResourceSourceViewUI::CreateBubbles(State state) {
    if (!IsOnBoard() || state == State::None) return;
    if (state != State::Idle) {
        ShowReadyBubble(Bubbles.Ready, AtOwnCell(&IEntityController::FinishProducing));
        return;
    }
    const auto& source = Entity()->Get<IProducingComponent>();
    _bubbleIdle = ShowBubble<ResourceSourceBubbleIdleViewModel>(Services().Settings.ResourceSourceBubbleIdleTemplate,
                                                                Bubbles.Idle);
    _bubbleIdle->UpdateProgress(source.CurrentLevel, source.MaxLevel);
    CountResources();
    _bubbleIdle->Init(source.MaxLevel);
}

void MainLiveOpsResourceSourceViewUI::CountResources() {
    if (_bubbleIdle) _bubbleIdle->UpdateResources(Entity()->Get<IHasResourcesCost>().RequiredResources);
}

void MainLiveOpsResourceSourceViewUI::OnCleanup() {
    EntityViewUI::OnCleanup();
    Services().Wallet.OnCurrencyChanged.RemoveAllOf(*this);
}

void MainLiveOpsSourceGeneratorViewUI::CreateBubbles(State state) {
    if (state == State::Idle) {
        ShowBubble<SourceGeneratorBubbleIdleViewModel>(Services().Settings.SourceGeneratorBubbleIdleTemplate,
                                                       Bubbles.Idle)
            .Init(0);
    } else if (state != State::None) {
        ShowReadyBubble(Bubbles.Ready, AtOwnCell(&IEntityController::FinishSourceGenerator));
    }
}

}  // namespace game
