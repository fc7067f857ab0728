#pragma once

#include "content_sources.h"

namespace game {

class TutorialGraph;

// The rules that keep a tutorial from running for ever, from leaving the game locked and from speaking out of turn. One
// that answers a request of the player needs neither checkpoints nor a turn.
void CheckTutorialFlow(const TutorialGraph& graph, bool isOnRequest, Faults& faults);

}  // namespace game
