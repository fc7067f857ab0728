/*
 * Shows which kind of booster is to be confirmed, and runs the callback for the player's answer.
 */
#include "ui/popups/booster_confirm_view_model.h"

#include "engine/scene/define_component.h"
#include "save/config/entities/character_configs.h"

DEFINE_COMPONENT(game::BoosterConfirmViewModel)

namespace game {

// Takes cancel before confirm, the reverse of TwoOptionsPopupViewModel::Init. Without a booster
// all three flags are false, which also keeps the duration line from reading a null pointer.
void BoosterConfirmViewModel::Init(const BoosterConfig* booster, std::function<void()> cancel, std::function<void()> confirm) {
    _cancel = std::move(cancel);
    _confirm = std::move(confirm);
    CharacterProductionBooster = booster && booster->Class == "CharacterProductionBooster";
    ProductSourceBooster = booster && booster->Class == "ProductSourceCooldownBooster";
    FreeEnergyBooster = booster && booster->Class == "FreeEnergyBooster";
    if (FreeEnergyBooster || CharacterProductionBooster) EnergyDuration = booster->Duration / 60.0;
    OnPropertyChanged("CharacterProductionBooster", "ProductSourceBooster", "FreeEnergyBooster", "EnergyDuration");
}

void BoosterConfirmViewModel::Answer(std::function<void()> callback) {
    if (IsClosing) return;
    // The qualified name calls the base's Close even if a derived class overrides it.
    AnimatedWindowBase::Close();
    if (callback) callback();
}

}  // namespace game
