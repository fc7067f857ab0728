#pragma once

#include "support/game/casual_player.h"

// Merges these, which are of a kind, once so many lie together; until then it brings one more to their largest group.
bool BringTogether(CasualPlayer& player, const game::Entities& alike, size_t groupToMerge);
// Such a star stands in for the third: of the pairs that lie together, the one that gives the most experience. False
// when there is none.
bool DropOnPair(CasualPlayer& player, const game::GameEntity& star);
