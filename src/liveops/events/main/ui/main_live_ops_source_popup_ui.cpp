#include "liveops/events/main/ui/main_live_ops_source_popup_ui.h"

#include <algorithm>

#include "controllers/i_entity_controller.h"
#include "engine/scene/ref.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "framework/rewards/reward_entry.h"
#include "liveops/events/main/ui/main_live_ops_source_view_ui.h"
#include "save/config/entity_type.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/panels/start_panel_parts.h"

namespace game {

using namespace engine;

void MainLiveOpsSourcePopupUI::OnShow(const EntityPtr& entity) {
    if (entity->Get<IUpdatableEntity>().IsFinished) return HideAfter(&IEntityController::FinishProducing);
    const auto& source = entity->Get<IProducingComponent>();
    if (source.State != ProducingState::Idle) return;

    const RewardEntries& price = entity->Get<IHasResourcesCost>().RequiredResources;
    const bool isFactory = entity->Type == EntityType::LiveOpsResourceSource;
    Ref<StartPanel> panel = ShowStartPanel(*entity, BubblesOf<MainLiveOpsSourceViewUI>().OnTapIdle);
    panel->WithResources = isFactory && !std::ranges::all_of(price, StartPanel::IsEnergyPrice);
    panel->Init(source.CurrentLevel, source.MaxLevel, price,
                isFactory ? BubbleViewType::MainLiveOpsResourceSource : BubbleViewType::MainLiveOpsSourceGenerator);
    FollowFreeWorkers([this, panel, isFactory](int free) {
        if (panel) panel->UpdateData(free, 0, !isFactory && _workers.CanAssignSuperWorker());
    });
}

}  // namespace game
