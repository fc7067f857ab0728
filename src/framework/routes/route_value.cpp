/*
 * Reads bools and enumerations for ParseRouteValue, which answers a nullopt from here with
 * ThrowBadRouteValue, since only the template knows the type it wanted.
 */
#include "framework/routes/route_value.h"

#include <algorithm>
#include <stdexcept>

namespace game::detail {

using namespace engine;

std::optional<bool> ParseRouteBool(std::string_view text) {
    std::string word = Lowered(Trimmed(text));
    if (word != "true" && word != "false") return std::nullopt;
    return word == "true";
}

std::optional<int64_t> ParseRouteEnum(std::string_view text, std::span<const EnumName> names) {
    // A number is taken as it is, even if no name has that value.
    if (auto number = ParseNumber<int64_t>(text)) return number;
    int64_t value = 0;
    for (const std::string& word : Split(Lowered(text), ',')) {
        auto found = std::ranges::find(names, Trimmed(word), [](const EnumName& name) { return Lowered(name.Name); });
        if (found == names.end()) return std::nullopt;
        // Several names are joined as flags: "a, b" with the values 1 and 4 gives 5. One unknown
        // name fails the whole text.
        value |= found->Value;
    }
    return value;
}

void ThrowBadRouteValue(const std::optional<std::string>& text, const std::type_info& type) {
    if (!text) throw std::invalid_argument(Format("an argument of the type {0} has no value", ShortClassName(type)));
    throw std::invalid_argument(Format("\"{0}\" is no value of the type {1}", *text, ShortClassName(type)));
}

void ThrowUnsupportedRouteType(const std::type_info& type) {
    throw std::invalid_argument(FullClassName(type) + " is not supported type");
}

}  // namespace game::detail
