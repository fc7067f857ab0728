/*
 * Builds names for keys and files from the application's company and product and from a class.
 * GetUniqueId puts Value and the class name between an optional prefix and suffix, and replaces
 * separators last, so that they are also replaced within the prefix and suffix.
 */
#include "support/files/identity.h"

#include <algorithm>

#include "engine/device/device.h"
#include "engine/strings/strings.h"
#include "framework/utils/class_name.h"

namespace game::support::Identity {

using namespace engine;

std::string CompanyName() { return std::string(Trimmed(Device::kCompanyName)); }

std::string ProductName() { return std::string(Trimmed(Device::kProductName)); }

std::string Value() { return CompanyName() + "_" + ProductName(); }

std::string GetUniqueId(const std::type_info& type, std::string_view prefix, std::string_view suffix) {
    // The pieces below are views, so this string needs a name to stay alive until they are joined.
    std::string identity = Value() + "_" + Replaced(FullClassName(type), "::", ".");
    std::vector<std::string_view> pieces{Trimmed(prefix), identity, Trimmed(suffix)};
    // A blank prefix or suffix is dropped, as joining it would add a stray "_".
    std::erase(pieces, "");
    std::string id = Join(pieces, "_");
    // For "A B_C_game.X" this gives "A_B_C_game_X".
    std::ranges::replace_if(id, [](char sign) { return Contains(" -,.", {&sign, 1}); }, '_');
    return id;
}

}  // namespace game::support::Identity
