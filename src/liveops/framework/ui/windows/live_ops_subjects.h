#pragma once

#include "ui/windows/subject.h"

namespace game {

class BaseLiveOpsProcessor;
class GameAction;

// This run, while it can be played or pays out.
Subject RunOf(const BaseLiveOpsProcessor& liveOp);
// The run's present stage: its start, its last chance or its end. Who announces that has nothing to say afterwards.
Subject StageOf(const BaseLiveOpsProcessor& liveOp);
// For a request that comes by itself and tells of the present stage: it waits for its turn between the player's moves.
// The save remembers it until he has seen it.
void Announce(GameAction& request, const BaseLiveOpsProcessor& liveOp);
// The same for the words behind a run's end, which are true until the next one begins.
void AnnounceEnd(GameAction& request, const BaseLiveOpsProcessor& liveOp);

}  // namespace game
