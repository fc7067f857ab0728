#include "ui/entity/popups/producer_popup_ui.h"

#include "controllers/i_entity_controller.h"
#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/workers/worker_group.h"
#include "ui/entity/entity_queries.h"

using namespace engine;

namespace game {

ProducerPopupUI::StartPanel& ProducerPopupUI::ShowStartPanel(const GameEntity& entity, const BubbleData& placement) {
    const GameUISettings& settings = Services().Settings;
    auto& panel = ShowPanel<StartPanel>(settings.ResourceSourceBubbleIdleOnTapTemplate, placement);
    panel.Title = entity.Config->Name;
    panel.IsWithTimer = entity.Get<IUpdatableEntity>().TotalTime >= settings.MinUpdatableTimeToShowTimer;
    panel.Time.SetAndNotify(TimeOf(entity));
    panel.UseButtonClicked.Add(*this, [this] { HideAfter(&IEntityController::StartProducing); });
    return panel;
}

void ProducerPopupUI::FollowFreeWorkers(std::function<void(int)> show) {
    auto update = [this, show = std::move(show)] { show(Services().State.WorkerGroup->FreeWorkerCount()); };
    Services().Events.Get<WorkerStatusChangedEvent>().Subscribe(update).AddTo(_subscriptions);
    update();
}

}  // namespace game
