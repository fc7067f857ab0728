/*
 * Shortens large amounts by rules made of a threshold, a divisor and an alias. RuleFor picks the
 * rule, and ConvertToShortString divides in whole numbers, so no precision is lost to floating
 * point.
 */
#include "ui/adapters/short_string.h"

#include "engine/records/define.h"
#include "engine/strings/format.h"

DEFINE_RECORD(game::MoneyShortener)
DEFINE_RECORD(game::ShortStringAdapterOptions)

namespace game {

using namespace engine;

namespace {

BigInteger NumberOfRule(const std::string& text) {
    if (auto number = BigInteger::Parse(text)) return *number;
    throw FormatError("\"" + text + "\" in the rules for short amounts is no integer");
}

// The rules must be sorted by rising threshold, since the search stops at the first one above the
// amount. Null means that none was reached.
const MoneyShortener* RuleFor(const BigInteger& amount, const ShortStringAdapterOptions& options) {
    const MoneyShortener* passed = nullptr;
    for (const MoneyShortener& rule : options.Shorteners) {
        if (NumberOfRule(rule.Threshold) > amount) break;
        passed = &rule;
    }
    return passed;
}

}  // namespace

std::string ConvertToShortString(const BigInteger& amount, const ShortStringAdapterOptions* options) {
    const MoneyShortener* rule = options ? RuleFor(amount, *options) : nullptr;
    if (!rule) return amount.ToText();
    BigInteger divisor = NumberOfRule(rule->Value);
    // This also keeps a divisor of 0 away from the division below.
    if (divisor <= 1) return amount.ToText() + rule->Alias;

    BigInteger scale = 1;
    for (int i = 0; i < rule->FractionLength; ++i) scale *= 10;
    // With divisor 1000 and FractionLength 2, 27059 gives 2705: extra digits are cut, not rounded.
    BigInteger scaled = amount * scale / divisor;
    BigInteger fraction = scaled % scale;
    std::string text = (scaled / scale).ToText();
    if (fraction > 0) {
        std::string digits = fraction.ToText();
        // Restores lost leading zeros: 2705 leaves the fraction 5, which becomes "05" and gives
        // "27.05".
        digits.insert(0, rule->FractionLength - digits.size(), '0');
        if (options->IsRemoveTrailingZeros) digits.erase(digits.find_last_not_of('0') + 1);
        text += "." + digits;
    }
    return text + rule->Alias;
}

}  // namespace game
