/*
 * Turns a line about how the game starts into options, or copies a stored save into the data
 * folder. Lines are applied one by one to the same options, so a later line can override an
 * earlier one.
 */
#include "runner/first_lines.h"

#include <filesystem>
#include <stdexcept>
#include <string>

#include "engine/strings/strings.h"
#include "engine/time/date_time.h"
#include "runner/step.h"
#include "support/game/game_run.h"

namespace {

// "played on from late_game at 2026-03-05T09:00:00Z"
void TakeSave(Step& step, GameRunOptions& options) {
    const std::filesystem::path save = std::filesystem::path("tests/saves") / step.Word();
    step.Expect("at");
    const std::string now = step.Word();
    if (!engine::TextForm<engine::DateTime>::Read(options.Now, now)) throw std::runtime_error("no time: " + now);
    using enum std::filesystem::copy_options;
    // Files of the same name are replaced, and others already in the folder stay.
    std::filesystem::copy(save, options.DataFolder, recursive | overwrite_existing);
}

}  // namespace

bool ReadFirstLine(std::string_view line, GameRunOptions& options) {
    if (Step step(line); step.Take("played") && step.Take("on") && step.Take("from")) {
        TakeSave(step, options);
        return true;
    }
    // Reads the line from its beginning again, since the attempt above may have consumed words.
    const std::string words = engine::Join(Step(line).Rest(), " ");
    if (words == "without tutorials") {
        // This turns quests off too, so "with quests" has an effect only on a later line.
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
        // A blank line counts as read. Any other line returns false and leaves the options as they
        // were.
        return words.empty();
    }
    return true;
}
