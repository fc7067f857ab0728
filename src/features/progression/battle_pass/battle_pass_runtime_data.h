#pragma once

#include <vector>

#include "features/progression/battle_pass/bonus_effects.h"
#include "features/progression/battle_pass/listeners/battle_pass_progress_listener_builder.h"
#include "save/sections/battle_pass_level.h"

namespace game {

enum class BattlePassWindowType { Default, Main };

// What a pass builds from its configs and its record at each launch or load.
struct BattlePassRuntimeData {
    std::vector<BattlePassLevel> Levels;  // the first one counts as reached from the start
    int NextLevelIndex = 0;               // the number of levels once all are reached
    int NextLevelPoints = 0;              // when all levels are reached, the points of the last one
    bool GiveOutEnergy = false;
    // These three are set only if the pass was playable when it was built.
    BattlePassWindowType WindowType = BattlePassWindowType::Default;
    BattlePassListeners ProgressListeners;
    BonusEffects BonusEffectProcessors;

    // The index of the level reached last.
    int CurrentLevel() const { return NextLevelIndex - 1; }
};

}  // namespace game
