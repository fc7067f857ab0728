/*
 * Reads and writes the version that a save carries in its own Format section.
 */
#include "save/store/save_format.h"

#include "engine/strings/strings.h"

using namespace engine;

namespace game {

std::optional<int64_t> FormatOf(const SaveSections& sections) {
    const std::string* version = sections.Find(kFormatSection);
    // A section that isn't a number gives the same result as a missing one.
    return version ? ParseNumber<int64_t>(*version) : std::nullopt;
}

std::string WithFormat(std::string_view save, int64_t version) {
    SaveSections sections = ReadSaveText(save);
    // Replaces the version that is there, or adds the section.
    sections[kFormatSection] = std::to_string(version);
    return WriteSaveText(sections);
}

}  // namespace game
