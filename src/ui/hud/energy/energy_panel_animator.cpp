/*
 * Animates the energy number together with its icon and picks the number's colour. One tween holds
 * both movements, so stopping it ends the count and the pulse at once.
 */
#include "ui/hud/energy/energy_panel_animator.h"

#include "engine/scene/define_component.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/effects/bounce_effect_controller.h"
#include "ui/effects/rect_pulse_animation.h"

DEFINE_COMPONENT(game::EnergyPanelAnimator)

namespace game {

using namespace engine;

void EnergyPanelAnimator::UpdateEnergyValue(int currentEnergyValue, int newEnergyValue,
                                            std::function<void(int)> setEnergy) {
    // An older count must end first, or two tweens would write different numbers through their
    // callbacks.
    _energyValueUpdateTween.Kill();
    _energyValueUpdateTween =
        Sequence()
            .Append(
                PulseOnce(*_energyIconTransform, _energyIconScale, _energyValueAnimTime, _energyValueAnimSpeedCurve))
            .Join(Animate(currentEnergyValue, newEnergyValue, _energyValueAnimTime, std::move(setEnergy))
                      .Ease(_energyValueAnimSpeedCurve))
            .BoundTo(*this);
}

void EnergyPanelAnimator::StopCounting() {
    _energyValueUpdateTween.Kill();
    // The pulse may have been cut off midway, so the icon is put back to its normal size.
    _energyIconTransform->SetLocalScale(kOne3);
}

void EnergyPanelAnimator::UpdateEnergyColor(int currentEnergyValue, int maxEnergy) {
    const auto& colors = _settings->EnergyPanel;
    Color color = currentEnergyValue == 0 ? colors.NotEnoughColor : colors.EnoughColor;
    // Checked last, so it wins. With a maximum of 30, 0 gets NotEnoughColor, 30 EnoughColor and 31
    // OverflowColor.
    if (currentEnergyValue > maxEnergy) color = colors.OverflowColor;
    CurrentEnergyColor = color.ToText();
}

BounceEffectController& EnergyPanelAnimator::BounceEffectController() const { return *_bounceEffectController; }

}  // namespace game
