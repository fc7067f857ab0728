/*
 * Passes keys and texts straight on to the engine's preferences and keeps no state of its own.
 */
#include "save/store/preference_data_storage.h"

#include "engine/files/preferences.h"

namespace game {

void PreferenceDataStorage::SaveTogether(std::span<const Entry> entries) {
    engine::Json::Object values;
    // Gathered into one object, so that they reach the preferences in a single call. Of two
    // entries with the same key, the later counts.
    for (const Entry& entry : entries) values[entry.Key] = entry.Text;
    _preferences.SetTogether(std::move(values));
}

bool PreferenceDataStorage::HasKey(std::string_view key) const { return _preferences.Has(key); }

std::string PreferenceDataStorage::GetValue(std::string_view key) const { return _preferences.GetText(key); }

void PreferenceDataStorage::SetValue(std::string_view key, std::string_view text) { _preferences.SetText(key, text); }

void PreferenceDataStorage::DeleteKey(std::string_view key) { _preferences.Delete(key); }

}  // namespace game
