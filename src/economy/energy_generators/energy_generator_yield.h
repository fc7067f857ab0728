#pragma once

namespace game {

struct EnergyGeneratorConfig;

// What a generator is advertised with. Both are cut, not rounded.
int EnergyPerDayOf(const EnergyGeneratorConfig& generator);
int AccessDaysOf(const EnergyGeneratorConfig& generator);

}  // namespace game
