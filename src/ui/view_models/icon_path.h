#pragma once

#include <string>

namespace game {

class IConfigManager;

// Of an item or a currency; empty for an id without a picture.
std::string IconPathOf(const IConfigManager& configs, std::string_view id);

}  // namespace game
