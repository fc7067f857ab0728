/*
 * Turns comma-separated trigger parameters into a range, or into a value with a range. Both
 * parsers split the text and check the number of parts before the shared helpers convert them. The
 * first part that isn't a number is logged and ends the parsing with an empty result.
 */
#include "framework/utils/string_parser.h"

#include <span>

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"

namespace game::StringParser {

using namespace engine;

namespace {

std::optional<int> ParsePart(std::string_view part, std::string_view name) {
    std::optional<int> number = ParseNumber<int>(part);
    if (!number) LogError(Format("Cannot parse {0} - {1}", name, Trimmed(part)));
    return number;
}

// Reads one or two numbers.
std::optional<IntRange> ParseBounds(std::span<const std::string> parts) {
    // The first part is read without a check, so the span must hold at least one.
    std::optional<int> min = ParsePart(parts[0], "minRangeValue");
    if (!min) return std::nullopt;
    // The upper bound stays empty here, so that the caller can tell "no maximum" from a maximum of
    // 0.
    if (parts.size() == 1) return IntRange{*min, std::nullopt};
    std::optional<int> max = ParsePart(parts[1], "maxRangeValue");
    if (!max) return std::nullopt;
    return IntRange{*min, max};
}

}  // namespace

std::optional<IntRange> ParseToIntRange(std::string_view parameter) {
    std::vector<std::string> parts = Split(parameter, ',');
    if (parts.size() == 2) return ParseBounds(parts);
    if (parts.size() > 2) {
        LogError(Format("Incorrect number of parameters - {0}", parameter));
        return std::nullopt;
    }
    // Two or more parts have been dealt with above, so the whole text is read as one number.
    if (std::optional<int> min = ParseNumber<int>(parameter)) return IntRange{*min, std::nullopt};
    LogError(Format("Cannot parse trigger value - {0}", parameter));
    return std::nullopt;
}

std::optional<ValueAndIntRange> ParseToValueAndIntRange(std::string_view parameter) {
    std::vector<std::string> parts = Split(parameter, ',');
    if (parts.size() == 1 || parts.size() > 3) {
        LogError(parts.size() == 1 ? "Incorrect number of parameters" : "incorrect number of parameters");
        return std::nullopt;
    }
    std::optional<int> value = ParsePart(parts[0], "minRangeValue");
    if (!value) return std::nullopt;
    // Skips the value and leaves one or two bounds: "3,10,20" gives the value 3 and the range from
    // 10 to 20.
    std::optional<IntRange> range = ParseBounds(std::span(parts).subspan(1));
    if (!range) return std::nullopt;
    return ValueAndIntRange{*value, *range};
}

}  // namespace game::StringParser
