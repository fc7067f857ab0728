/*
 * Turns the parameter text of a trigger into typed values. Bad text never stops the caller: it
 * yields defaults, and what those defaults let through differs from type to type.
 */
#include "liveops/framework/triggers/kinds/trigger_parameters.h"

#include "engine/log/log.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/utils/string_parser.h"

namespace game {

using namespace engine;

// Pieces after the second are ignored. If the number can't be read, the id is dropped too, so a
// result never pairs a real id with a made-up number.
IdAndNumber IdAndNumber::Parse(std::string_view parameter) {
    std::vector<std::string> pieces = Split(parameter, ',');
    if (pieces.size() < 2) {
        LogError(Format("Incorrect number of parameters - {0}", parameter));
        return {};
    }
    std::optional<int> number = ParseNumber<int>(pieces[1]);
    return number ? IdAndNumber{std::string(Trimmed(pieces[0])), *number} : IdAndNumber{};
}

// Unreadable text gives 0 to INT_MAX, which contains every non-negative int. A lone "2" gives 2 to
// 2 when closed and 2 to INT_MAX when open.
TriggerRange TriggerRange::Parse(std::string_view parameter, End end) {
    auto range = StringParser::ParseToIntRange(parameter);
    if (!range) return {};
    return {range->Min, range->Max.value_or(end == End::Open ? INT_MAX : range->Min)};
}

// "3,2" means exactly two of level 3. Unlike TriggerRange, unreadable text gives the range 0 to
// -1, which contains nothing.
LevelAndRange LevelAndRange::Parse(std::string_view parameter) {
    auto parsed = StringParser::ParseToValueAndIntRange(parameter);
    if (!parsed) return {};
    return {parsed->Value, {parsed->Range.Min, parsed->Range.Max.value_or(parsed->Range.Min)}};
}

int ParseTriggerNumber(std::string_view parameter) { return ParseNumber<int>(parameter).value_or(0); }

}  // namespace game
