#pragma once

namespace game {

struct EnergyGeneratorConfig;

// The numbers in a generator's advertisement. Both are rounded down.
int EnergyPerDayOf(const EnergyGeneratorConfig& generator);
int AccessDaysOf(const EnergyGeneratorConfig& generator);

}  // namespace game
