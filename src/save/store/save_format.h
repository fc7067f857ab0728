#pragma once

#include <cstdint>
#include <optional>

#include "save/store/save_text.h"

namespace game {

// The section with the version of the save's format. With it, a save is read correctly even if it comes from the server
// or is a copy that the player has put back.
inline constexpr std::string_view kFormatSection = "Format";
// A save without that section has this version at most.
inline constexpr int64_t kLastUntoldFormat = 48;

// Empty for a save without the section.
std::optional<int64_t> FormatOf(const SaveSections& sections);
std::string WithFormat(std::string_view save, int64_t version);

}  // namespace game
