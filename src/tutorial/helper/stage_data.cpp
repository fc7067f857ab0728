/*
 * Keeps the values that tutorial steps leave for each other, by tutorial id and key. Each access
 * first goes through RunningEntry, which finds the tutorial's entry and creates its stores if they
 * are missing. The persistence flag then picks the saved list or the in-memory map, so a value is
 * found only with the flag it was added with. Adding under a used key replaces the old value.
 */
#include "tutorial/helper/stage_data.h"

#include <algorithm>
#include <map>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "save/sections/tutorial_data.h"
#include "simulation/game_state.h"

namespace game {

using namespace engine;

struct TutorialRuntimeData {
    // The transparent comparison lets find take a string_view without building a string.
    std::map<std::string, TutorialDatum, std::less<>> Parameters;
};

namespace {

TutorialEntryData* RunningEntry(TutorialDataProvider& save, std::string_view id, std::string_view verb) {
    TutorialEntryData* entry = save.Data->FindEntry(id);
    if (!entry) {
        LogError(Format("Can't {0} tutorial parameter. Tutorial with id {1} not found as active", verb, id));
        return nullptr;
    }
    // Both stores exist from here on, so FindSaved and FindDatum can dereference them unchecked.
    if (!entry->UserData) entry->UserData.emplace();
    if (!entry->RuntimeData) entry->RuntimeData = std::make_shared<TutorialRuntimeData>();
    return entry;
}

// The pointer leads into the list itself, so it holds only until the list changes.
TutorialUserDataEntry* FindSaved(TutorialEntryData& entry, std::string_view key) {
    auto& parameters = entry.UserData->Parameters;
    auto found = std::ranges::find(parameters, key, &TutorialUserDataEntry::Key);
    return found == parameters.end() ? nullptr : &*found;
}

std::optional<TutorialDatum> FindDatum(TutorialEntryData& entry, std::string_view key, bool isPersistent) {
    if (isPersistent) {
        const TutorialUserDataEntry* saved = FindSaved(entry, key);
        return saved ? std::optional(TutorialDatum(saved->Value)) : std::nullopt;
    }
    auto found = entry.RuntimeData->Parameters.find(key);
    return found == entry.RuntimeData->Parameters.end() ? std::nullopt : std::optional(found->second);
}

}  // namespace

std::optional<int> TutorialDatum::Number() const {
    // Text is parsed too, so the number 12 and the text "12" both give 12. Other kinds give none.
    if (_value.IsText()) return ParseNumber<int>(_value.AsText());
    return _value.IsInteger() ? ParseNumber<int>(_value.ToText()) : std::nullopt;
}

void StageData::AddData(std::string_view tutorialId, std::string_view key, TutorialDatum data, bool persistentData) {
    TutorialEntryData* entry = RunningEntry(_save, tutorialId, "add");
    if (!entry) return;
    if (!persistentData) {
        entry->RuntimeData->Parameters[std::string(key)] = std::move(data);
        return;
    }
    _state.IsDirty = true;
    if (TutorialUserDataEntry* saved = FindSaved(*entry, key)) {
        // Only the plain value is kept. An entity or view in the datum is dropped.
        saved->Value = data.Value();
    } else {
        entry->UserData->Parameters.push_back({std::string(key), data.Value()});
    }
}

TutorialDatum StageData::GetData(std::string_view tutorialId, std::string_view key, bool persistentData) const {
    TutorialEntryData* entry = RunningEntry(_save, tutorialId, "get");
    if (!entry) return {};
    if (std::optional<TutorialDatum> datum = FindDatum(*entry, key, persistentData)) return *datum;
    LogError(Format("Can't get tutorial parameter. Parameter with key {0} not found", key));
    return {};
}

bool StageData::HasData(std::string_view tutorialId, std::string_view key, bool persistentData) const {
    TutorialEntryData* entry = RunningEntry(_save, tutorialId, "get");
    // A missing key is an ordinary answer here and isn't logged, unlike in GetData.
    return entry && FindDatum(*entry, key, persistentData);
}

}  // namespace game
