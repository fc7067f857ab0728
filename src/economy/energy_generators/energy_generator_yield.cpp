#include "economy/energy_generators/energy_generator_yield.h"

#include "save/config/entities/generator_configs.h"

namespace game {

using namespace engine;

namespace {

constexpr int kSecondsOfADay = 24 * 60 * 60;

}  // namespace

int EnergyPerDayOf(const EnergyGeneratorConfig& generator) {
    if (generator.TimeToFill <= 0 || generator.MaxCapacity <= 0) return 0;
    return static_cast<int>(kSecondsOfADay / (static_cast<float>(generator.TimeToFill) / generator.MaxCapacity));
}

int AccessDaysOf(const EnergyGeneratorConfig& generator) { return generator.TotalDuration / kSecondsOfADay; }

}  // namespace game
