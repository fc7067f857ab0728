#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/json/json.h"
#include "save/store/save_text.h"

namespace game {

class ISaveDataProvider;
class ISimpleLogger;

// A save of an older version, while one step changes its sections as JSON. What is missing is null. If a section has
// the wrong form, this throws a DataError, and loading fails.
class OldSave {
public:
    OldSave(std::string_view text, ISimpleLogger& logger) : _sections(ReadSaveText(text)), _logger(logger) {}

    // A section that is stored as "null" counts as missing.
    engine::Json* Find(std::string_view key);
    // Also logs when it is missing.
    engine::Json* Section(std::string_view key);
    bool IsNull(std::string_view key) { return _sections.Contains(key) && !Find(key); }
    // Replaces a section, or adds it at the end.
    void Set(std::string_view key, engine::Json section);

    // Reads a section into a present-day record, if its format has never changed. If it is missing, Read logs that and
    // returns false.
    bool Read(ISaveDataProvider& provider);
    void Write(ISaveDataProvider& provider);

    // The state of a map level in "GameStates".
    engine::Json* FindLevel(std::string_view levelId);
    // Also logs when it is missing.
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
