#pragma once

#include "support/game/casual_player.h"

// Merges these, which are of a kind, once so many lie together; until then it brings one more to their largest group.
bool BringTogether(CasualPlayer& player, const game::Entities& alike, size_t groupToMerge);
