/*
 * Turns a class name from a config into a booster object. The name is compared with the kClass of
 * each listed kind, and the container builds the one that matches, adding the services its
 * constructor asks for.
 */
#include "simulation/boosters/booster_factory.h"

#include "engine/container/container.h"
#include "engine/strings/format.h"
#include "simulation/boosters/booster_kinds.h"

namespace game {

namespace {

// Goes through the kinds in order with a fold over the comma operator. The names differ, so at
// most one booster is built; if none matches, the result is null.
template <class... Kinds>
std::shared_ptr<Booster> BuildBoosterNamed(std::string_view name, engine::Container& container,
                                           const BoosterConfig& config) {
    std::shared_ptr<Booster> booster;
    ((name == Kinds::kClass ? void(booster = container.Build<Kinds>(config)) : void()), ...);
    return booster;
}

}  // namespace

std::shared_ptr<Booster> BoosterFactory::Create(std::string_view typeName, const BoosterConfig& config) const {
    // A new kind of booster must be added to this list, or its name ends in the exception below.
    auto booster = BuildBoosterNamed<CharacterProductionBooster, ProductSourceCooldownBooster, FreeEnergyBooster>(
        typeName, _container, config);
    if (!booster) throw std::out_of_range(engine::Format("typeString: \"{0}\" is no class of booster.", typeName));
    return booster;
}

}  // namespace game
