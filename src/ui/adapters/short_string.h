#pragma once

#include <string>
#include <vector>

#include "engine/math/big_integer.h"
#include "engine/records/describe.h"

namespace game {

// From Threshold on, an amount is divided by Value, and Alias is written behind it. Both are integers of any length.
struct MoneyShortener {
    std::string Alias;
    std::string Threshold;
    std::string Value;
    int FractionLength = 0;  // how many digits are kept; the rest is cut off
    RECORD(MoneyShortener, Alias, Threshold, Value, FractionLength)
};

struct ShortStringAdapterOptions {
    std::vector<MoneyShortener> Shorteners;  // by rising threshold
    bool IsRemoveTrailingZeros = true;
    RECORD(ShortStringAdapterOptions, Shorteners, IsRemoveTrailingZeros)
};

// Writes 12345 as "12.3K"; without options as it is. Throws a FormatError when a rule has no valid number.
std::string ConvertToShortString(const engine::BigInteger& amount, const ShortStringAdapterOptions* options);

}  // namespace game
