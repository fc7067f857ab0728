#pragma once

#include <filesystem>

#include "ui/localization/localization_source.h"

namespace game {

// Reading throws a DataError that tells what is wrong, and where.
struct LocalizationSerializer {
    // Writes the texts file that the game is shipped with.
    static std::string Serialize(const LocalizationSource& source);
    static LocalizationSource Deserialize(std::string_view bytes);

    // For tools. The form is {"English": {"key": "text"}}.
    static std::string Save(const LocalizationSource& source);
    static LocalizationSource Load(std::string_view json);
};

// Reads all .json files of a folder in their authored form, with one key on each line: {"key": {"English": "…", "DE":
// "…"}}. A key may be in one file only, and must have every language.
LocalizationSource ReadAuthoredTexts(const std::filesystem::path& folder);

}  // namespace game
