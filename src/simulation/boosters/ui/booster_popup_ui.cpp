/*
 * Reacts to a booster's popup by its usage: a target booster opens the help window, and another
 * one is passed on to be confirmed and used.
 */
#include "simulation/boosters/ui/booster_popup_ui.h"

#include <stdexcept>

#include "engine/scene/define_component.h"
#include "simulation/boosters/booster.h"
#include "simulation/boosters/i_entity_booster_service.h"
#include "simulation/components/item_components.h"
#include "simulation/entities/game_entity.h"
#include "ui/help/tutorial_boosters_help_view_model.h"
#include "ui/sequence/ui_service.h"

DEFINE_RECORD(game::BoosterViewUI::BubblesData)
DEFINE_COMPONENT(game::BoosterViewUI)

namespace game {

void BoosterPopupUI::OnShow(const EntityPtr& entity) {
    const auto& booster = entity->Get<BoosterComponent>().Booster;
    // Get already throws when the component is missing; this covers a component whose Booster is
    // null.
    if (!booster) throw std::out_of_range("booster: " + entity->ToText() + " has none");
    if (booster->Usage() == BoosterUsage::Target) {
        _ui.ShowWindow<TutorialBoostersHelpViewModel>(
            [id = entity->Id()](TutorialBoostersHelpViewModel& help) { help.Init(id); });
        return;
    }
    // Passes the cell, from which the service finds the entity again. This call only asks for
    // confirmation.
    _boosters.UseBooster(entity->Position());
    Hide();
}

}  // namespace game
