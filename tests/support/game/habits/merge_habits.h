#pragma once

#include "support/game/casual_player.h"

// Merges these items of the same kind when enough of them are together. Until then, it moves one more to their largest
// group.
bool BringTogether(CasualPlayer& player, const game::Entities& alike, size_t groupToMerge);
// The star replaces the third item of a merge. It goes to the pair that gives the most experience. False when there is
// no pair.
bool DropOnPair(CasualPlayer& player, const game::GameEntity& star);
