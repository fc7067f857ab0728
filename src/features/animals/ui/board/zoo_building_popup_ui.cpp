/*
 * Decides what a tap on a zoo building leads to, depending on how far its construction has come. A
 * finished building opens a shop, a running timer offers completion, a timer that has run out
 * finishes the building, and an untouched site shows its price.
 */
#include "features/animals/ui/board/zoo_building_popup_ui.h"

#include "economy/shops/i_shop_windows.h"
#include "engine/scene/ref.h"
#include "engine/tasks/task.h"
#include "features/animals/ui/board/zoo_building_view_ui.h"
#include "features/animals/ui/bubbles/build_bubble_view_model.h"
#include "features/animals/zoo_building_service.h"
#include "save/config/entities/zoo_configs.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"

namespace game {

using namespace engine;

void ZooBuildingPopupUI::OnShow(const EntityPtr& building) {
    // Tested first, so the timer of a building that already stands has no say in what the tap
    // does.
    if (building->Get<BuildingComponent>().IsBuilt) {
        const bool sellsBoosters = building->ConfigAs<ZooBuildingConfig>().BuildingType == ZooBuildingType::BoosterShop;
        return sellsBoosters ? _shops.ShowSpecialTab() : _shops.ShowFirstTab();
    }
    const auto& timer = building->Get<IUpdatableEntity>();
    if (timer.IsActive) return CompleteTimer();
    // OnShow is not a coroutine and cannot await the task, so Forget lets it run on its own.
    if (timer.IsFinished) return _buildings.FinishBuilding(building).Forget();
    ShowPrice(building);
}

void ZooBuildingPopupUI::ShowPrice(const EntityPtr& building) {
    auto& bubble = ShowPanel<BuildBubbleViewModel>(Services().Settings.BuildBubbleTemplate,
                                                   BubblesOf<ZooBuildingViewUI>().NonBuilt);
    bubble.SetEntity(*building);
    // The handler keeps its own copy of the building pointer, as the reference passed to ShowPrice
    // need not last until the button is pressed. Building starts inside HideAfter, which ties it
    // to the closing of the panel.
    bubble.BuildButtonPressed.Add(*this, [this, building] {
        HideAfter([this, building] {
            _buildings.StartBuilding(building);
            return DoneTask();
        });
    });
}

}  // namespace game
