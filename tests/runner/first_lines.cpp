#include "runner/first_lines.h"

#include "engine/strings/strings.h"
#include "runner/step.h"
#include "support/game/game_run.h"

bool ReadFirstLine(std::string_view line, GameRunOptions& options) {
    const std::string words = engine::Join(Step(line).Rest(), " ");
    if (words == "without tutorials") {
        options.HasTutorials = options.HasQuests = false;
    } else if (words == "with quests" || words == "without quests") {
        options.HasQuests = words == "with quests";
    } else if (words == "without events") {
        options.HasEvents = false;
    } else if (words == "without the debug menu") {
        options.HasDebugMenu = false;
    } else if (words == "with the consent question") {
        options.AsksConsent = true;
    } else if (words == "with a store") {
        options.HasStore = true;
    } else if (words == "one thing at a time") {
        options.ChecksTurns = true;
    } else {
        return words.empty();
    }
    return true;
}
