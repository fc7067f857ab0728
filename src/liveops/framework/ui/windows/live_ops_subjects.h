#pragma once

#include "ui/windows/subject.h"

namespace game {

class BaseLiveOpsProcessor;
class GameAction;

// Valid during this run, as long as it can be played or pays.
Subject RunOf(const BaseLiveOpsProcessor& liveOp);
// Valid during the present stage of the run: its start, its last chance or its end.
Subject StageOf(const BaseLiveOpsProcessor& liveOp);
// For a window that opens by itself to announce the present stage. It waits for a pause between the player's moves, and
// the save remembers it until he has seen it.
void Announce(GameAction& request, const BaseLiveOpsProcessor& liveOp);
// The same for a window that follows the end of a run. It is valid until the next run begins.
void AnnounceEnd(GameAction& request, const BaseLiveOpsProcessor& liveOp);

}  // namespace game
