#pragma once

#include <string>

namespace game {

class IConfigManager;

// The path for an item, a currency or a portrait; empty for an id without a picture.
std::string IconPathOf(const IConfigManager& configs, std::string_view id);

}  // namespace game
