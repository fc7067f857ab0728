#pragma once

#include <string>
#include <string_view>

#include "engine/json/json.h"

namespace engine {

class DataFolder;

// Stores a few texts and integers by key. When a call returns, its change is on the disk. If that fails, it throws a
// FileError and nothing has changed.
class Preferences {
public:
    // A damaged file is kept under another name and logged.
    explicit Preferences(DataFolder& folder);

    bool Has(std::string_view key) const { return _values.Contains(key); }
    // Returns the default also for a value of the other type.
    std::string GetText(std::string_view key, std::string_view fallback = {}) const;
    int GetInteger(std::string_view key, int fallback = 0) const;

    void SetText(std::string_view key, std::string_view value) { Set(key, value); }
    void SetInteger(std::string_view key, int value) { Set(key, value); }
    // Changes either all or none.
    void SetTogether(Json::Object changes);
    void Delete(std::string_view key);

private:
    void Set(std::string_view key, Json value);
    void Store(Json::Object values);

    DataFolder& _folder;
    Json::Object _values;
};

}  // namespace engine
