#pragma once

#include <cstdint>
#include <optional>

#include "save/store/save_text.h"

namespace game {

// A save tells the version of its format in a section, so that it is read rightly wherever it comes from: as a copy
// that the player has put back, or from the server.
inline constexpr std::string_view kFormatSection = "Format";
// One that doesn't tell is of this version at most.
inline constexpr int64_t kLastUntoldFormat = 48;

// None when it doesn't tell.
std::optional<int64_t> FormatOf(const SaveSections& sections);
std::string WithFormat(std::string_view save, int64_t version);

}  // namespace game
