/*
 * Shows the progress of a zoo building's construction as a bubble: a timer while it runs and a tap
 * target once it has run out. DeriveState reads the building and its timer, and CreateBubbles
 * draws from the result.
 */
#include "features/animals/ui/board/zoo_building_view_ui.h"

#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "features/animals/ui/bubbles/tap_bubbles.h"
#include "features/animals/zoo_building_service.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/game_ui_settings.h"
#include "ui/entity/entity_queries.h"
#include "ui/entity/entity_ui_services.h"

DEFINE_COMPONENT(game::ZooBuildingViewUI)
DEFINE_RECORD(game::ZooBuildingViewUI::BubblesData)

namespace game {

using namespace engine;

ZooBuildingBubbleState ZooBuildingViewUI::DeriveState() const {
    // A built one is Idle whatever its timer says, so no construction bubble can appear over it.
    if (Entity()->Get<BuildingComponent>().IsBuilt) return State::Idle;
    const auto& timer = Entity()->Get<IUpdatableEntity>();
    // A timer that has neither finished nor started means that construction has not begun.
    return timer.IsFinished ? State::FinishBuild : timer.IsActive ? State::Building : State::NonBuilt;
}

// Idle and NonBuilt draw nothing here. The price of an unbuilt site appears on a tap, when
// ZooBuildingPopupUI places its panel by the NonBuilt entry.
void ZooBuildingViewUI::CreateBubbles(State state) {
    if (state == State::Building) {
        ShowTimerBubble(Bubbles.InProgress, [this] { return CompleteForFree(Services(), Entity()); });
    } else if (state == State::FinishBuild) {
        ShowBubble<AviaryBuildFinishedViewModel>(Services().Settings.AviaryUpgradeFinishedTemplate,
                                                 Bubbles.FinishedBuild)
            .SetData(AsTap([this] { return _buildings->FinishBuilding(Entity()); }));
    }
}

}  // namespace game
