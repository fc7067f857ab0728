#pragma once

#include <set>
#include <string>

#include "engine/json/json.h"
#include "save/store/save_text.h"

class GameRun;

// Finds changes that nobody has marked for saving: while nothing is marked, the game must be as it was last saved. What
// differs is an error in the log, once, which names the field.
class SaveAudit {
public:
    // Looks a few times a second, for the life of the frame loop.
    explicit SaveAudit(GameRun& run);

    void Compare();

private:
    bool IsAllMarkedSaved() const;
    void CompareSections();
    void CompareLevel();
    void CompareValues(const std::string& path, const engine::Json& saved, const engine::Json& now);
    void CompareMembers(const std::string& path, const engine::Json::Object& saved, const engine::Json::Object& now);

    GameRun& _run;
    int _frame = 0;
    std::string _savedText;
    game::SaveSections _saved;
    std::set<std::string> _reported;
};
