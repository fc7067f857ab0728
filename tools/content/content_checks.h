#pragma once

#include <compare>
#include <set>
#include <string>

#include "content_sources.h"

// Each check adds what it finds to the faults.
namespace game {

// Runs each record's own check, and checks the ids that it names and its parallel lists.
void CheckRecordFields(const ContentSources& sources, Faults& faults);
// Checks the rules of the board for chains, sources, draws and areas.
void CheckBoardRules(const ContentSources& sources, Faults& faults);
// Checks that the player can always reach the next level, even if he has done all quests of the story.
void CheckStory(const ContentSources& sources, Faults& faults);
// Checks that each text stands in every language, and says the number of the record that it is about.
void CheckTexts(const ContentSources& sources, Faults& faults);

struct AskedText {
    std::string Place;  // which asks for the text
    std::string Key;
    auto operator<=>(const AskedText&) const = default;
};
using AskedTexts = std::set<AskedText>;

// Checks that each text exists that code, records or the authored files ask for, and that one of them asks for each
// text.
void CheckAskedTexts(const ContentSources& sources, AskedTexts askedByFiles, Faults& faults);

// These need a running engine, whose resources they check.

// Checks that the pictures that records name exist.
void CheckRecordPictures(const ContentSources& sources, Faults& faults);
// Checks that the templates that records name exist.
void CheckRecordTemplates(const ContentSources& sources, Faults& faults);
// Checks that all templates and settings files can be loaded, and that everything they name or bind exists, except for
// texts. Those it returns.
AskedTexts CheckAuthoredFiles(Faults& faults);
// Checks that something handles the taps on each button.
void CheckButtons(Faults& faults);
// Checks that the maps' layouts and the records fit together.
void CheckLayouts(const ContentSources& sources, Faults& faults);
// Checks that all tutorials can end, undo what they have set, and name only what exists, and that all maps have
// settings.
void CheckTutorials(const ContentSources& sources, Faults& faults);

}  // namespace game
