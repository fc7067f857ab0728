#pragma once

#include "ui/windows/subject.h"

namespace game {

class BaseLiveOpsProcessor;

// This run, while it can be played or pays out.
Subject RunOf(const BaseLiveOpsProcessor& liveOp);
// The run's present stage: its start, its last chance or its end. Who announces that has nothing to say afterwards.
Subject StageOf(const BaseLiveOpsProcessor& liveOp);

}  // namespace game
