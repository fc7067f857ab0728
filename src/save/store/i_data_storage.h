#pragma once

#include <span>
#include <string>
#include <string_view>

#include "engine/tasks/task.h"

namespace game {

// Texts by key that outlive the run. Every task has ended when its call returns.
class IDataStorage {
public:
    struct Entry {
        std::string_view Key;
        std::string_view Text;
    };

    virtual ~IDataStorage() = default;
    // Makes what is stored under the key available. Only a missing key is no failure.
    virtual engine::Task<> Load(std::string_view key) = 0;
    // Stores what was set.
    virtual engine::Task<> Save(std::string_view key) = 0;
    virtual engine::Task<> Remove(std::string_view key) = 0;
    // Sets and stores. Whenever the process ends, the next run finds all of them old or all of them new.
    virtual void SaveTogether(std::span<const Entry> entries) = 0;

    virtual bool HasKey(std::string_view key) const = 0;
    virtual std::string GetValue(std::string_view key) const = 0;
    virtual void SetValue(std::string_view key, std::string_view text) = 0;
    virtual void DeleteKey(std::string_view key) = 0;
};

}  // namespace game
