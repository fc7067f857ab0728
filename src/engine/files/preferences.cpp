#include "engine/files/preferences.h"

#include "engine/files/data_folder.h"
#include "engine/log/log.h"
#include "engine/records/data_error.h"
#include "engine/strings/format.h"

namespace engine {
namespace {

constexpr std::string_view kPreferencesFile = "preferences.json";
constexpr std::string_view kDamagedPreferencesFile = "preferences.damaged.json";

}  // namespace

Preferences::Preferences(DataFolder& folder) : _folder(folder) {
    std::optional<std::string> text = folder.Read(kPreferencesFile);
    if (!text) return;
    try {
        _values = Json::Parse(*text).AsObject();
    } catch (const DataError& error) {
        folder.Replace(kDamagedPreferencesFile, *text);
        LogError(
            Format("{0} is damaged ({1}); it is kept as {2}", kPreferencesFile, error.what(), kDamagedPreferencesFile));
    }
}

std::string Preferences::GetText(std::string_view key, std::string_view fallback) const {
    const Json* value = _values.Find(key);
    return value && value->IsText() ? value->AsText() : std::string(fallback);
}

int Preferences::GetInteger(std::string_view key, int fallback) const {
    const Json* value = _values.Find(key);
    return value && value->IsInteger() ? static_cast<int>(value->AsInteger()) : fallback;
}

void Preferences::Set(std::string_view key, Json value) {
    Json::Object values = _values;
    values[key] = std::move(value);
    Store(std::move(values));
}

void Preferences::SetTogether(Json::Object changes) {
    Json::Object values = _values;
    for (auto& [key, value] : changes) values[key] = std::move(value);
    Store(std::move(values));
}

void Preferences::Delete(std::string_view key) {
    Json::Object values = _values;
    values.Remove(key);
    Store(std::move(values));
}

void Preferences::Store(Json::Object values) {
    if (values == _values) return;
    _folder.Replace(kPreferencesFile, Json(values).ToText());
    _values = std::move(values);
}

}  // namespace engine
