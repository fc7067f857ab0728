#pragma once

#include <string>
#include <vector>

#include "engine/math/big_integer.h"
#include "engine/records/describe.h"

namespace game {

// From Threshold on, an amount is divided by Value and followed by Alias. Both are integers of any length.
struct MoneyShortener {
    std::string Alias;
    std::string Threshold;
    std::string Value;
    int FractionLength = 0;  // digits kept; the rest is cut
    RECORD(MoneyShortener, Alias, Threshold, Value, FractionLength)
};

struct ShortStringAdapterOptions {
    std::vector<MoneyShortener> Shorteners;  // by rising threshold
    bool IsRemoveTrailingZeros = true;
    RECORD(ShortStringAdapterOptions, Shorteners, IsRemoveTrailingZeros)
};

// 12345 as "12.3K"; in full without options. Throws a FormatError for a rule whose number is none.
std::string ConvertToShortString(const engine::BigInteger& amount, const ShortStringAdapterOptions* options);

}  // namespace game
