#pragma once

#include <filesystem>

#include "ui/localization/localization_source.h"

namespace game {

// Reading throws a DataError that says what is wrong, and where.
struct LocalizationSerializer {
    // The shipped texts file.
    static std::string Serialize(const LocalizationSource& source);
    static LocalizationSource Deserialize(std::string_view bytes);

    // For tools: {"English": {"key": "text"}}
    static std::string Save(const LocalizationSource& source);
    static LocalizationSource Load(std::string_view json);
};

// All .json files of a folder, as they are written: one key a line, {"key": {"English": "…", "DE": "…"}}. A key stands
// in one file only, and has every language.
LocalizationSource ReadAuthoredTexts(const std::filesystem::path& folder);

}  // namespace game
