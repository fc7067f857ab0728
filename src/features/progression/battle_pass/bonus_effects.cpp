/*
 * Builds the bonus effects that a pass config names and carries out the one for maximum energy.
 * Names and values are two lists split at ';' and matched by position. Init stores the value, so
 * it has to come before ApplyBonus.
 */
#include "features/progression/battle_pass/bonus_effects.h"

#include <stdexcept>

#include "economy/energy/i_energy_service.h"
#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "save/config/liveops/live_ops_configs.h"

namespace game {

using namespace engine;

void MaxEnergyBonusEffectProcessor::ApplyBonus() { _energy.SetMaxEnergyBonus(MapLevelType::LiveOpsIsland, _value); }

void MaxEnergyBonusEffectProcessor::Dispose() { _energy.RemoveMaxEnergyBonus(MapLevelType::LiveOpsIsland); }

// For values "0.25;0.5", index 1 gives 0.5, while index 2 throws and the message says number 3, as
// it counts from one.
float BonusEffectValueOf(const BattlePassCommonConfig& config, size_t index) {
    std::vector<std::string> values = Split(config.BonusEffectProcessorValues, ';');
    if (auto value = index < values.size() ? ParseNumber<float>(values[index]) : std::nullopt) return *value;
    throw std::invalid_argument(Format("BonusEffectProcessorValues of {0} has no number {1}", config.Id, index + 1));
}

// An empty list can mean that the config asks for no effects, which isn't logged, or that a name
// was unknown, which is. A missing or unreadable value doesn't end in an empty list: the exception
// passes through to the caller.
BonusEffects BonusEffectProcessorBuilder::TryCreateProcessors(const BattlePassCommonConfig& config) const {
    if (config.BonusEffectProcessorClass.empty() || config.BonusEffectProcessorValues.empty()) return {};
    std::vector<std::string> names = Split(config.BonusEffectProcessorClass, ';');
    BonusEffects effects;
    for (size_t i = 0; i < names.size(); ++i) {
        if (names[i] == "MaxEnergyBonusEffectProcessor") {
            effects.push_back(std::make_unique<MaxEnergyBonusEffectProcessor>(_energy));
            effects.back()->Init(BonusEffectValueOf(config, i));
        } else {
            LogError("Class " + names[i] + " not found in project.");
        }
    }
    if (effects.size() == names.size()) return effects;
    LogError("Bonus effect processors for battle pass " + config.Id + " not built properly!");
    return {};
}

}  // namespace game
