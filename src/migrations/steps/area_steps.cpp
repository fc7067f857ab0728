/*
 * Adds new areas to the saved levels, locked and at the end of the list. AddAreas makes a simple
 * step for a given level, while AddTwistedPark also looks at the player's progress.
 */
#include "engine/log/log.h"
#include "migrations/old_records.h"
#include "migrations/old_save.h"
#include "migrations/steps/steps.h"

using namespace engine;

namespace game::migration {

SaveChange AddAreas(std::string levelId, std::vector<int> indices) {
    // Copies the id and the indices, because the function runs long after the arguments are gone.
    return [=](OldSave& save) {
        Json* level = save.Level(levelId);
        if (!level) return false;
        for (int index : indices) AddArea(*level, index);
        return true;
    };
}

// For players from level 10 on, the first three areas are revealed, and the bird is there.
bool AddTwistedPark(OldSave& save) {
    if (!save.Section("GameStates")) return false;
    Json* mapLevels = save.Section("MapLevel");
    if (!mapLevels) return false;
    const Json* progress = FindWith(*mapLevels, "LevelId", "MainLevel");
    if (!progress) LogError("Not found main level data");
    // Without progress data, the areas are still added, but hidden.
    bool isOpen = progress && ToInt(progress->At("Level")) >= 10;
    Json* level = save.Level("MainLevel");
    if (!level) return false;

    AddArea(*level, 15);
    // At level 10, areas 1001 to 1003 are revealed and 1004 to 1016 stay hidden; at level 9 all 16
    // are hidden.
    for (int index = 1001; index <= 1016; ++index) AddArea(*level, index, isOpen && index <= 1003);
    AddArea(*level, 2001);
    if (isOpen && !FindWith(level->At("Entities"), "Id", "twisted_generator_bird")) {
        AddEntity(*level, "twisted_generator_bird", 11, 17,
                  {{"Level", 0},
                   {"UseAlternativeRewards", false},
                   {"IsOnTimeout", false},
                   {"TimeLeft", 0},
                   {"IsActive", false},
                   {"IsFinished", false},
                   {"Rewards", ""}});
    }
    return true;
}

}  // namespace game::migration
