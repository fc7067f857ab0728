#pragma once

#include <optional>
#include <string_view>

// The parameters of activation triggers. A text that doesn't fit is logged as an error and gives nothing.
namespace game::StringParser {

struct IntRange {
    int Min = 0;
    std::optional<int> Max;  // what a missing one means depends on the caller
};

struct ValueAndIntRange {
    int Value = 0;
    IntRange Range;
};

// "7" or "2,5"
std::optional<IntRange> ParseToIntRange(std::string_view parameter);
// "3,10" or "3,10,20"
std::optional<ValueAndIntRange> ParseToValueAndIntRange(std::string_view parameter);

}  // namespace game::StringParser
