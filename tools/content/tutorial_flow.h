#pragma once

#include "content_sources.h"

namespace game {

class TutorialGraph;

// The rules that keep a tutorial from running for ever, or from leaving the game locked. A tutorial that is never
// resumed needs no checkpoints.
void CheckTutorialFlow(const TutorialGraph& graph, bool isResumed, Faults& faults);

}  // namespace game
