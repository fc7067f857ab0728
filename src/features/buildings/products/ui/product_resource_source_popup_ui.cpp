/*
 * Decides what a tap on a product source leads to: an action at once, or a panel. OnShow makes the
 * choice from the timer and the finished flag. For a growing source, ShowGrowth keeps the panel
 * and the source, and UpdateUI uses them to move the countdown on.
 */
#include "features/buildings/products/ui/product_resource_source_popup_ui.h"

#include "controllers/i_entity_controller.h"
#include "features/buildings/products/ui/product_resource_source_view_ui.h"
#include "save/config/entities/game_entity_config.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/bubble_values.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/panels/resource_source_bubble_idle_on_tap_view_model.h"
#include "ui/entity/panels/small_panels.h"
#include "ui/entity/panels/start_panel_parts.h"

namespace game {

using namespace engine;

void ProductResourceSourcePopupUI::OnShow(const EntityPtr& entity) {
    const auto& timer = entity->Get<IUpdatableEntity>();
    const bool isSpent = entity->Get<ProductSourceComponent>().IsFinished;
    // The running timer is tested first, because it means growth before the last harvest and
    // clearing after it. Clearing, or growth that is free to complete, goes straight to
    // CompleteTimer without a panel.
    if (timer.IsActive) return isSpent || IsFreeToComplete(Services(), *entity) ? CompleteTimer() : ShowGrowth(entity);
    if (!isSpent) return HideAfter(&IEntityController::ProcessProductProducer);
    // From here on the source is spent and its timer stands still: a finished timer means that the
    // clearing is done, otherwise it hasn't begun.
    if (timer.IsFinished) return HideAfter(&IEntityController::FinishProducing);
    ShowClearing(*entity);
}

void ProductResourceSourcePopupUI::UpdateUI() {
    if (!_growthPanel) return;
    EntityPtr source = _growing.lock();
    // The source can vanish or ripen while the panel is open, so this has to come before its time
    // is read.
    if (!source || !source->Get<IUpdatableEntity>().IsActive) return Hide();
    _growthPanel->Time.SetAndNotify(TimeOf(*source));
}

void ProductResourceSourcePopupUI::ShowGrowth(const EntityPtr& entity) {
    const GameUISettings& settings = Services().Settings;
    const auto& source = entity->Get<ProductSourceComponent>();
    // The last level is for clearing and gives no harvest, so a MaxLevel of 4 means 3 harvests.
    const int harvests = source.MaxLevel - 1;
    auto& panel = ShowPanel<ProductResourceSourceBubbleInProgressOnTapViewModel>(
        settings.ProductResourceSourveBubbleInProgressOnTapTemplate,
        BubblesOf<ProductResourceSourceViewUI>().OnTapInProgress);
    panel.Header = entity->Config->Name;
    panel.IsWithTimer = entity->Get<IUpdatableEntity>().TotalTime >= settings.MinUpdatableTimeToShowTimer;
    panel.Time.SetAndNotify(TimeOf(*entity));
    panel.UsageProgressCurrent = UsesLeft(source.CurrentLevel, harvests);
    panel.UsageProgressNext = UsesSpentNext(source.CurrentLevel, harvests);
    panel.Init(harvests);
    panel.CompleteButtonClicked.Add(*this, [this] { CompleteTimer(); });
    _growthPanel = panel;
    // Held weakly, so that an open popup doesn't keep a removed source alive.
    _growing = entity;
}

void ProductResourceSourcePopupUI::ShowClearing(const GameEntity& entity) {
    Ref<StartPanel> panel = ShowStartPanel(entity, BubblesOf<ProductResourceSourceViewUI>().OnTapFinal);
    panel->Init(1, 1, entity.Get<ProductSourceComponent>().RequiredResources, BubbleViewType::ProductResourceSource);
    // The number of free workers can change after the panel has gone, so the callback tests its
    // own reference first.
    FollowFreeWorkers([panel](int free) {
        if (panel) panel->UpdateData(free, 1, false);
    });
}

}  // namespace game
