#pragma once

#include <set>
#include <string>

#include "engine/json/json.h"
#include "save/store/save_text.h"

class GameRun;

// Finds changes that aren't marked for saving: while nothing is marked, the game must be the same as when it was last
// saved. Each difference is logged once as an error with the name of the field.
class SaveAudit {
public:
    // Checks a few times a second for as long as the frame loop exists.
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
