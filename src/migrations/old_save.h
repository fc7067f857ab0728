#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/json/json.h"
#include "save/store/save_text.h"

namespace game {

class ISaveDataProvider;
class ISimpleLogger;

// A save of an earlier version in the hands of one step, which edits its sections in place as JSON.
// What is missing comes as null; what has the wrong shape throws a DataError, which fails the load.
class OldSave {
public:
    OldSave(std::string_view text, ISimpleLogger& logger) : _sections(ReadSaveText(text)), _logger(logger) {}

    // A section stored as "null" has no record: it counts as missing.
    engine::Json* Find(std::string_view key);
    // Also logs what is missing.
    engine::Json* Section(std::string_view key);
    bool IsNull(std::string_view key) { return _sections.Contains(key) && !Find(key); }
    // Replaces a section, or adds it after all others.
    void Set(std::string_view key, engine::Json section);

    // A section as today's record, for those whose format has never changed. Read logs a missing one and gives false.
    bool Read(ISaveDataProvider& provider);
    void Write(ISaveDataProvider& provider);

    // The state of a map level in "GameStates".
    engine::Json* FindLevel(std::string_view levelId);
    // Also logs what is missing.
    engine::Json* Level(std::string_view levelId);

    void LogMissing(std::string_view what);
    ISimpleLogger& Logger() { return _logger; }

    std::string ToText();

private:
    SaveSections _sections;
    std::map<std::string, engine::Json, std::less<>> _opened;
    ISimpleLogger& _logger;
};

}  // namespace game
