#pragma once

#include "content_sources.h"

// Each check adds what it finds to the faults.
namespace game {

// Every record's own check, the ids that it names, and its parallel lists.
void CheckRecordFields(const ContentSources& sources, Faults& faults);
// What the board needs of chains, sources, draws and areas.
void CheckBoardRules(const ContentSources& sources, Faults& faults);
// At every level, whoever has done all that the story asks is brought on to the next.
void CheckStory(const ContentSources& sources, Faults& faults);
// The texts that records name.
void CheckTexts(const ContentSources& sources, Faults& faults);
// The texts that code asks for.
void CheckTextsInCode(const ContentSources& sources, Faults& faults);

// These need a running engine, and look at its resources.

// The pictures that records name.
void CheckRecordPictures(const ContentSources& sources, Faults& faults);
// The templates that records name.
void CheckRecordTemplates(const ContentSources& sources, Faults& faults);
// Every template and settings file loads, and what it names or binds exists.
void CheckAuthoredFiles(Faults& faults);
// Something answers a tap on each button.
void CheckButtons(Faults& faults);
// The map's layouts and the records fit each other.
void CheckLayouts(const ContentSources& sources, Faults& faults);
// Every tutorial can end, undoes what it has set, and names only what exists; every map has its settings.
void CheckTutorials(const ContentSources& sources, Faults& faults);

}  // namespace game
