/*
 * Gives a step access to the sections of a save and turns them back into text. A section is parsed
 * when it is first asked for and then kept in _opened, so later calls see earlier changes. ToText
 * writes the opened sections over their old texts; the others keep theirs as they were.
 */
#include "migrations/old_save.h"

#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "framework/loggers/i_simple_logger.h"
#include "migrations/old_records.h"
#include "save/store/i_save_data_provider.h"

using namespace engine;

namespace game {

Json* OldSave::Find(std::string_view key) {
    auto opened = _opened.find(key);
    if (opened == _opened.end()) {
        const std::string* text = _sections.Find(key);
        if (!text) return nullptr;
        try {
            // The map doesn't move its elements, so pointers to sections stay valid while others
            // are opened.
            opened = _opened.emplace(key, Json::Parse(*text)).first;
        } catch (const DataError& error) {
            throw DataError(Format("section \"{0}\" of the save", key), error.what());
        }
    }
    return opened->second.IsNull() ? nullptr : &opened->second;
}

Json* OldSave::Section(std::string_view key) {
    Json* section = Find(key);
    if (!section) LogMissing(key);
    return section;
}

void OldSave::Set(std::string_view key, Json section) {
    // Only reserves a place for a new key; its text comes from _opened in ToText.
    _sections.TryAdd(key, {});
    _opened.insert_or_assign(std::string(key), std::move(section));
}

bool OldSave::Read(ISaveDataProvider& provider) {
    const Json* section = Section(provider.Key());
    if (section) provider.SetData(section->ToText());
    return section != nullptr;
}

void OldSave::Write(ISaveDataProvider& provider) { Set(provider.Key(), Json::Parse(provider.GetData())); }

Json* OldSave::FindLevel(std::string_view levelId) {
    Json* states = Find("GameStates");
    return states ? migration::FindWith(*states, "ID", levelId) : nullptr;
}

Json* OldSave::Level(std::string_view levelId) {
    // Asked first, so that a save without any states logs the section and not the level.
    if (!Section("GameStates")) return nullptr;
    Json* level = FindLevel(levelId);
    if (!level) LogMissing(levelId);
    return level;
}

void OldSave::LogMissing(std::string_view what) { _logger.Error(Format("Missing '{0}' data", what)); }

std::string OldSave::ToText() {
    // A section that was merely read is written anew too, so its formatting may change.
    for (const auto& [key, section] : _opened) _sections[key] = section.ToText();
    return WriteSaveText(_sections);
}

}  // namespace game
