#pragma once

#include "content_sources.h"

namespace game {

class TutorialGraph;

// Checks that a tutorial can't run for ever, leave the game locked or speak out of turn. One for which the player has
// asked needs no checkpoints, and doesn't wait for its turn.
void CheckTutorialFlow(const TutorialGraph& graph, bool isOnRequest, Faults& faults);

}  // namespace game
