#pragma once

#include "engine/collections/ordered_map.h"
#include "save/store/i_data_storage.h"

namespace engine {
class DataFolder;
}

namespace game {

// Stores each key as a file in the device's data folder, and keeps the texts in memory.
class FileDataStorage : public IDataStorage {
public:
    explicit FileDataStorage(engine::DataFolder& folder) : _folder(folder) {}

    static std::string FileNameOf(std::string_view key);

    engine::Task<> Load(std::string_view key) override;
    engine::Task<> Save(std::string_view key) override;
    // Deletes the file, if it can; the text stays in memory.
    engine::Task<> Remove(std::string_view key) override;
    void SaveTogether(std::span<const Entry> entries) override;

    bool HasKey(std::string_view key) const override { return _cache.Contains(key); }
    std::string GetValue(std::string_view key) const override { return _cache.At(key); }
    void SetValue(std::string_view key, std::string_view text) override { _cache[key] = text; }
    void DeleteKey(std::string_view key) override { _cache.Remove(key); }

private:
    engine::DataFolder& _folder;
    engine::OrderedMap<std::string, std::string> _cache;
};

}  // namespace game
