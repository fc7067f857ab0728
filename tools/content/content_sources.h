#pragma once

#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

#include "engine/collections/ordered_map.h"
#include "save/config/config_serializer.h"
#include "ui/localization/localization_source.h"

namespace game {

// The faults of the content, one line each: "config/items.json: berry_1.MergedID: there is no record …"
using Faults = std::vector<std::string>;

// The records of content/config and the texts of content/texts, as they are written there.
//
// A config file is a list of records. Each begins with its class, and leaves out fields that are empty, 0 or false:
//
//     [{"$type": "ResourceConfig", "Id": "Soft", "IconPath": "icons/Soft", "Name": "res_Soft"}]
struct ContentSources {
    ConfigRecords Records;  // in the order of the files' names
    ConfigsById ById;
    engine::OrderedMap<std::string, std::string> FileById;
    LocalizationSource Texts;

    static ContentSources Read(const std::filesystem::path& contentFolder, Faults& faults);
    void AddRecords(const std::string& file, std::string_view json, Faults& faults);

    // The place of a record or field, such as "config/items.json: berry_1.MergedID".
    std::string PlaceOf(const EntityWithId& record, std::string_view field = {}) const;

    // Returns null if there is no such record, or if it is of another class.
    template <class T>
    const T* Find(std::string_view id) const {
        const EntityWithId* const* record = ById.Find(id);
        return record ? dynamic_cast<const T*>(*record) : nullptr;
    }
};

// Writes records as a config file, one on each line.
std::string PrintRecords(const ConfigRecords& records);

}  // namespace game
