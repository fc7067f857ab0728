/*
 * Chooses what a tap on an aviary leads to. A broken one gets a repair bubble and a finished timer
 * is settled at once; otherwise a window opens according to whether the aviary is locked, idle or
 * upgrading. Apart from the repair bubble, each way ends with the popup hidden.
 */
#include "features/animals/ui/board/aviary_popup_ui.h"

#include "controllers/i_entity_controller.h"
#include "features/animals/ui/board/aviary_view_ui.h"
#include "features/animals/ui/bubbles/repair_bubbles.h"
#include "features/animals/ui/zoo_windows.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/requests/view_calls.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/i_purchase_windows.h"

namespace game {

using namespace engine;

void AviaryPopupUI::OnShow(const EntityPtr& entity) {
    const auto& aviary = entity->Get<AviaryComponent>();
    const auto& timer = entity->Get<IUpdatableEntity>();
    // Tested before the timer, so a broken aviary offers its repair even when a round is finished.
    if (aviary.IsBroken()) return ShowRepairBubble(entity);
    // One finished timer has two meanings: the end of an upgrade, or a round to collect.
    // IsUpgrading tells them apart.
    if (aviary.IsUnlocked && timer.IsFinished)
        return HideAfter(aviary.IsUpgrading ? &IEntityController::FinishUpgradeAviary
                                            : &IEntityController::CollectAviaryProducts);

    if (!aviary.IsUnlocked) {
        _windows.ShowUnlockInfo(entity);
    } else if (!aviary.IsUpgrading) {
        _windows.ShowAviary(entity, ZooWindows::UpgradePanel::OpenIfAffordable);
    } else if (!IsFreeToComplete(Services(), *entity)) {
        // Reached only while an upgrade runs and completing it is not free; when it is free, the
        // popup just hides.
        _purchases.ShowInstantComplete(entity, InstantCompleteAnalytics(*entity));
    }
    Hide();
}

void AviaryPopupUI::ShowRepairBubble(const EntityPtr& aviary) {
    ShowPanel<AviaryRepairBubbleViewModel>(Services().Settings.AviaryRepairBubbleTemplate,
                                           BubblesOf<AviaryViewUI>().Repair)
        .SetData(aviary, [this, aviary] {
            // The bubble stays while the aviary is still broken. Once repaired, the popup hides
            // and the visual is refreshed.
            if (aviary->Get<AviaryComponent>().IsBroken()) return;
            Hide();
            RefreshVisual(*aviary);
        });
}

}  // namespace game
