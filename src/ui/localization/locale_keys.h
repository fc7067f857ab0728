#pragma once

#include <optional>
#include <string_view>

namespace game {

// The key of the texts for a device's language and culture: "DE" for "German". Empty if they name no known language.
std::optional<std::string_view> LocaleKeyOf(std::string_view language, std::string_view culture);

}  // namespace game
