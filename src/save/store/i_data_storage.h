#pragma once

#include <span>
#include <string>
#include <string_view>

#include "engine/tasks/task.h"

namespace game {

// Stores texts by key beyond the end of the run. Every task has ended when its call returns.
class IDataStorage {
public:
    struct Entry {
        std::string_view Key;
        std::string_view Text;
    };

    virtual ~IDataStorage() = default;
    // Reads the text of the key from the storage. A missing key isn't an error, anything else is.
    virtual engine::Task<> Load(std::string_view key) = 0;
    // Writes the text that was set for the key.
    virtual engine::Task<> Save(std::string_view key) = 0;
    virtual engine::Task<> Remove(std::string_view key) = 0;
    // Sets and writes all entries together. Even if the process ends meanwhile, the next run finds either all old texts
    // or all new ones.
    virtual void SaveTogether(std::span<const Entry> entries) = 0;

    virtual bool HasKey(std::string_view key) const = 0;
    virtual std::string GetValue(std::string_view key) const = 0;
    virtual void SetValue(std::string_view key, std::string_view text) = 0;
    virtual void DeleteKey(std::string_view key) = 0;
};

}  // namespace game
