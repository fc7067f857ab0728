#include "ui/entity/popups/resource_source_popup_ui.h"

#include <algorithm>

#include "controllers/i_entity_controller.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "save/config/entities/source_configs.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/entity/kinds/resource_source_view_ui.h"

using namespace engine;

namespace game {

void ResourceSourcePopupUI::OnShow(const EntityPtr& entity) {
    const auto& timer = entity->Get<IUpdatableEntity>();
    if (timer.IsActive) return CompleteTimer();
    if (timer.IsFinished) return HideAfter(&IEntityController::FinishProducing);
    ShowPrice(*entity);
}

void ResourceSourcePopupUI::ShowPrice(const GameEntity& entity) {
    const auto& source = entity.Get<ResourceSourceComponent>();
    Ref<StartPanel> panel = ShowStartPanel(entity, BubblesOf<ResourceSourceViewUI>().OnTapIdle);
    panel->WithResources = !std::ranges::all_of(source.RequiredResources, StartPanel::IsEnergyPrice);
    panel->Init(source.CurrentLevel, source.MaxLevel, source.RequiredResources,
                panel->WithResources ? BubbleViewType::ToolsResourceSource : BubbleViewType::ResourceSource);
    FollowFreeWorkers([this, panel, required = entity.ConfigAs<ResourceSourceConfig>().WorkersCount](int free) {
        if (panel) panel->UpdateData(free, required, _workers.CanAssignSuperWorker());
    });
}

}  // namespace game
