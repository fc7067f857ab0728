/*
 * Turns the "until" words of a step into a check that reads the state anew at each call.
 */
#include "runner/goal.h"

#include "engine/strings/strings.h"
#include "support/game/game_state_json.h"

using namespace engine;

std::function<bool()> GoalOf(GameRun& run, Step& step) {
    if (!step.Take("until")) return {};
    std::string path = step.Word(), goal = step.Word();
    return [&run, path, goal] {
        Json found;
        try {
            found = StateAt(run, path);
        } catch (const std::out_of_range&) {
            return false;  // the player is on a map without such a thing
        }
        std::string text = found.IsText() ? found.AsText() : found.ToText();
        std::optional<double> number = ParseNumber<double>(text), least = ParseNumber<double>(goal);
        // For the goal 14, a state of 15 is enough; for the goal 0, only exactly the text "0" is.
        return number && least && *least > 0 ? *number >= *least : text == goal;
    };
}
