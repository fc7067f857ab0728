#pragma once

#include "engine/records/describe.h"

namespace game {

// The places of the HUD that resources fly to. Where a resource has the same name, it flies there.
enum class ResourceTarget {
    None,
    Experience,
    Wands,
    Orders,
    Soft,
    Hard,
    Energy,
    ZooCurrency,
    SpecialMapLevel,
    BattlePass,
    AuxiliaryTools,
    DovoredoVaruFreeSpins,
    DovoredoVaruLogs,
    LiveOpsIslandsResource,
    LiveOpsIslandEnergy,
    UniversalKeys,
    WeeklyCurrency,
};
ENUM_NAMES(ResourceTarget, None, Experience, Wands, Orders, Soft, Hard, Energy, ZooCurrency, SpecialMapLevel,
           BattlePass, AuxiliaryTools, DovoredoVaruFreeSpins, DovoredoVaruLogs, LiveOpsIslandsResource,
           LiveOpsIslandEnergy, UniversalKeys, WeeklyCurrency)

}  // namespace game
