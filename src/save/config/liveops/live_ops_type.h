#pragma once

#include "engine/records/describe.h"

namespace game {

// The numbers are stored in configs and authored files.
enum class LiveOpsType {
    Lottery = 0,
    BattlePass = 1,
    ParkHealing = 2,
    TimeReduction = 3,
    SkipTimerBySoft = 4,
    MiniLiveOps = 5,
    PelkoShow = 20,
    DovoredoVaru = 21,
    Islands = 50,
};
ENUM_NAMES(LiveOpsType, Lottery, BattlePass, ParkHealing, TimeReduction, SkipTimerBySoft, MiniLiveOps, PelkoShow,
           DovoredoVaru, Islands)

}  // namespace game
