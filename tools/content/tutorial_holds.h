#pragma once

#include <set>

namespace game {

class TutorialGraph;
struct TutorialStep;

// Finds the steps at which a tutorial may keep all other lessons and windows waiting for ever, if the player does
// nothing, or anything except what they wait for.
std::set<const TutorialStep*> FindEndlessHolds(const TutorialGraph& graph, bool isOnRequest);

}  // namespace game
