#pragma once

#include "engine/records/describe.h"

namespace game {

// The places in the HUD that resources fly to. A resource with the same name as one of them flies there.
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
