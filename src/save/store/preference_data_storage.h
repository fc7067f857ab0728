/*
 * Implements the storage of texts by key on top of the engine's preferences. Reads and changes go
 * directly through the methods without a task, which leaves the tasks nothing to wait for.
 */
#pragma once

#include "save/store/i_data_storage.h"

namespace engine {
class Preferences;
}

namespace game {

// Keeps the texts in the engine's preferences, which store every change by themselves.
class PreferenceDataStorage : public IDataStorage {
public:
    explicit PreferenceDataStorage(engine::Preferences& preferences) : _preferences(preferences) {}

    // These tasks are already finished: a text can be read without Load, and SetValue needs no
    // Save after it.
    engine::Task<> Load(std::string_view) override { return engine::DoneTask(); }
    engine::Task<> Save(std::string_view) override { return engine::DoneTask(); }
    engine::Task<> Remove(std::string_view) override { return engine::DoneTask(); }
    void SaveTogether(std::span<const Entry> entries) override;

    bool HasKey(std::string_view key) const override;
    std::string GetValue(std::string_view key) const override;
    void SetValue(std::string_view key, std::string_view text) override;
    void DeleteKey(std::string_view key) override;

private:
    engine::Preferences& _preferences;
};

}  // namespace game
