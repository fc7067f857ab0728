#include "economy/energy_generators/ui/energy_generator_bubble_on_tap_view_model.h"

#include "engine/scene/define_component.h"
#include "simulation/settings/visual_system_settings.h"
#include "ui/view_models/shown_time.h"

DEFINE_COMPONENT(game::EnergyGeneratorBubbleOnTapViewModel)

namespace game {

using namespace engine;

void EnergyGeneratorBubbleOnTapViewModel::UpdateTime(double restSecond) {
    TimerColor = restSecond < 1 ? _settings->EnergyGenerator.NoTimeColor : _settings->EnergyGenerator.EnoughTimeColor;
    RestTime = TwoUnitsLeft(TimeSpan::FromSeconds(restSecond));
}

}  // namespace game
