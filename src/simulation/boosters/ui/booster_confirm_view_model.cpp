/*
 * Fills the window's bound fields from the booster's config and turns the player's answer into a
 * callback. Confirm, cancel and Close all end in Answer, which ignores calls while the window is
 * closing.
 */
#include "simulation/boosters/ui/booster_confirm_view_model.h"

#include "engine/scene/define_component.h"
#include "save/config/entities/character_configs.h"
#include "simulation/boosters/booster_kinds.h"

DEFINE_COMPONENT(game::BoosterConfirmViewModel)

namespace game {

void BoosterConfirmViewModel::Init(const Booster* booster, std::function<void()> cancel,
                                   std::function<void()> confirm) {
    _cancel = std::move(cancel);
    _confirm = std::move(confirm);
    // The prefix game:: is needed because the field of the same name hides the class here.
    CharacterProductionBooster = booster && booster->Config->Class == game::CharacterProductionBooster::kClass;
    ProductSourceBooster = booster && booster->Config->Class == game::ProductSourceCooldownBooster::kClass;
    FreeEnergyBooster = booster && booster->Config->Class == game::FreeEnergyBooster::kClass;
    // Either flag implies a booster that isn't null. A Duration of 90 gives 1.5.
    if (FreeEnergyBooster || CharacterProductionBooster) EnergyDuration = booster->Config->Duration / 60.0;
    OnPropertyChanged("CharacterProductionBooster", "ProductSourceBooster", "FreeEnergyBooster", "EnergyDuration");
}

void BoosterConfirmViewModel::Answer(std::function<void()> callback) {
    if (IsClosing) return;
    // Calls the base class directly, since this class's own Close would come back here with the
    // cancel function.
    AnimatedWindowBase::Close();
    if (callback) callback();
}

}  // namespace game
