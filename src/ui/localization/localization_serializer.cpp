/*
 * Turns the tables of all languages into bytes or JSON and back, both grouped by locale, then key.
 * ReadAuthoredTexts starts from the opposite grouping, by key, then locale, and turns it round
 * while it merges the files of one folder. It checks for missing texts only at the end, when all
 * languages are known.
 */
#include "ui/localization/localization_serializer.h"

#include <set>

#include "engine/files/files.h"
#include "engine/json/record_json.h"
#include "engine/object_graph/object_graph.h"
#include "engine/records/data_error.h"
#include "engine/records/define.h"

namespace game {

using namespace engine;

std::string LocalizationSerializer::Serialize(const LocalizationSource& source) { return ToObjectGraph(source.Map); }

LocalizationSource LocalizationSerializer::Deserialize(std::string_view bytes) {
    return {FromObjectGraph<LocalizationSource::Tables>(bytes)};
}

std::string LocalizationSerializer::Save(const LocalizationSource& source) { return ToJson(source.Map); }

LocalizationSource LocalizationSerializer::Load(std::string_view json) {
    return {FromJson<LocalizationSource::Tables>(json)};
}

LocalizationSource ReadAuthoredTexts(const std::filesystem::path& folder) {
    // A directory is listed in no fixed order. The set sorts the paths, so the same folder gives
    // the same result and the same error each time.
    std::set<std::filesystem::path> files;
    for (const auto& entry : std::filesystem::directory_iterator(folder)) {
        if (entry.path().extension() == ".json") files.insert(entry.path());
    }

    LocalizationSource source;
    OrderedMap<std::string, std::string> fileOfKey;
    for (const std::filesystem::path& file : files) {
        try {
            for (auto& [key, texts] : FromJson<LocalizationSource::Tables>(ReadFile(file).value())) {
                if (!fileOfKey.TryAdd(key, file.string())) throw DataError(key, "also stands in " + fileOfKey.At(key));
                // {"ok": {"DE": "Gut"}} becomes Map["DE"]["ok"] = "Gut".
                for (auto& [locale, text] : texts) source.Add(locale, key, std::move(text));
            }
        } catch (const DataError& fault) {
            throw DataError(file.string(), fault.what());
        }
    }
    // A language that occurs for a single key is thereby required for every key, in all the files.
    for (const auto& [key, file] : fileOfKey) {
        for (const auto& [locale, table] : source.Map) {
            if (!table.Contains(key)) throw DataError(file, key + " has no text in " + locale);
        }
    }
    return source;
}

}  // namespace game
