#pragma once

#include <string>
#include <string_view>

#include "engine/collections/ordered_map.h"

namespace game {

// The whole save: each section's JSON by its key, in the order in which they are stored.
using SaveSections = engine::OrderedMap<std::string, std::string>;

// Throws a DataError for anything but an object of texts.
SaveSections ReadSaveText(std::string_view text);
std::string WriteSaveText(const SaveSections& sections);

}  // namespace game
