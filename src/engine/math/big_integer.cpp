/*
 * Does exact arithmetic on whole numbers of any length, held as a sign and a list of nine-digit
 * parts, lowest first. The operators settle the sign, then hand the absolute values to helpers
 * that work part by part with a carry or borrow. Raw results go through the private constructor,
 * which drops zero parts at the top and the sign of a zero. Comparison, equality and IsZero rely
 * on each number having just that one form.
 */
#include "engine/math/big_integer.h"

#include <algorithm>
#include <charconv>
#include <stdexcept>

namespace engine {
namespace {

// A power of ten lets text be cut into parts directly. Twice the base fits in uint32 and its
// square in uint64, which the sums and products below need.
constexpr uint64_t kBase = 1'000'000'000;
constexpr size_t kDigits = 9;

void Trim(std::vector<uint32_t>& parts) {
    while (!parts.empty() && parts.back() == 0) parts.pop_back();
}

// parts = parts * factor, with a factor below the base.
void Scale(std::vector<uint32_t>& parts, uint64_t factor) {
    // The carry stays below the factor, and so below the base: one more part at the end is enough.
    uint64_t carry = 0;
    for (uint32_t& part : parts) {
        uint64_t product = part * factor + carry;
        part = static_cast<uint32_t>(product % kBase);
        carry = product / kBase;
    }
    if (carry > 0) parts.push_back(static_cast<uint32_t>(carry));
}

// parts = parts / by; the rest is returned.
uint64_t Shrink(std::vector<uint32_t>& parts, uint64_t by) {
    // Goes from the highest part down, as on paper. {0, 7} by 2 gives 3 with rest 1, then
    // 1'000'000'000 / 2, so {500'000'000, 3}. `by` must not exceed the base, or rest * kBase could
    // overflow.
    uint64_t rest = 0;
    for (size_t i = parts.size(); i-- > 0;) {
        uint64_t number = rest * kBase + parts[i];
        parts[i] = static_cast<uint32_t>(number / by);
        rest = number % by;
    }
    Trim(parts);
    return rest;
}

}  // namespace

BigInteger::BigInteger(int64_t number) : _negative(number < 0) {
    // Negated as unsigned, because the least int64 can't be negated as int64.
    uint64_t size = number < 0 ? -static_cast<uint64_t>(number) : static_cast<uint64_t>(number);
    for (; size > 0; size /= kBase) _parts.push_back(static_cast<uint32_t>(size % kBase));
}

BigInteger::BigInteger(Parts parts, bool negative) : _parts(std::move(parts)) {
    Trim(_parts);
    // Decided after trimming, so that "-0" and 7 + -7 become the plain zero.
    _negative = negative && !_parts.empty();
}

std::optional<BigInteger> BigInteger::Parse(std::string_view text) {
    bool negative = text.starts_with('-');
    if (negative || text.starts_with('+')) text.remove_prefix(1);
    if (text.empty()) return std::nullopt;
    Parts parts;
    parts.reserve(text.size() / kDigits + 1);
    while (!text.empty()) {
        // Cut from the end, so that only the highest part can be short: "1234567890" gives
        // 234567890, then 1.
        std::string_view digits = text.substr(text.size() - std::min(text.size(), kDigits));
        uint32_t part = 0;
        auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), part);
        // Also rejects a second sign, which from_chars doesn't accept for unsigned numbers.
        if (error != std::errc() || end != digits.data() + digits.size()) return std::nullopt;
        parts.push_back(part);
        text.remove_suffix(digits.size());
    }
    return BigInteger(std::move(parts), negative);
}

std::string BigInteger::ToText() const {
    if (IsZero()) return "0";
    std::string text = (_negative ? "-" : "") + std::to_string(_parts.back());
    text.reserve(text.size() + _parts.size() * kDigits);
    for (size_t i = _parts.size() - 1; i-- > 0;) {
        std::string part = std::to_string(_parts[i]);
        // Lower parts need their leading zeros: {5, 1} is "1" followed by "000000005".
        text.append(kDigits - part.size(), '0').append(part);
    }
    return text;
}

std::optional<int64_t> BigInteger::ToInt64() const {
    int64_t number = 0;
    for (size_t i = _parts.size(); i-- > 0;) {
        // Calculated with negative numbers, since the least int64 has no positive counterpart.
        if (__builtin_mul_overflow(number, static_cast<int64_t>(kBase), &number)) return std::nullopt;
        if (__builtin_sub_overflow(number, static_cast<int64_t>(_parts[i]), &number)) return std::nullopt;
    }
    if (_negative) return number;
    // Here INT64_MIN stands for +2^63, one more than int64 can hold.
    return number == INT64_MIN ? std::nullopt : std::optional(-number);
}

double BigInteger::ToDouble() const {
    double number = 0;
    // Rounds once the digits exceed a double's precision, and reaches infinity for huge numbers.
    for (size_t i = _parts.size(); i-- > 0;) number = number * kBase + _parts[i];
    return _negative ? -number : number;
}

std::strong_ordering BigInteger::Compare(const Parts& a, const Parts& b) {
    // More parts means a greater number only because neither list has zeros at the end.
    if (a.size() != b.size()) return a.size() <=> b.size();
    return std::lexicographical_compare_three_way(a.rbegin(), a.rend(), b.rbegin(), b.rend());
}

std::strong_ordering BigInteger::operator<=>(const BigInteger& o) const {
    if (_negative != o._negative) return o._negative <=> _negative;
    // Of two negative numbers, the one with the greater absolute value is less, hence the swap.
    return _negative ? Compare(o._parts, _parts) : Compare(_parts, o._parts);
}

BigInteger::Parts BigInteger::Sum(const Parts& a, const Parts& b) {
    if (a.size() < b.size()) return Sum(b, a);
    Parts sum = a;
    uint32_t carry = 0;
    // Past the end of `b` only a carry can change anything, so the loop stops early without one.
    for (size_t i = 0; i < sum.size() && (i < b.size() || carry > 0); ++i) {
        uint32_t part = sum[i] + carry + (i < b.size() ? b[i] : 0);
        carry = part >= kBase;
        sum[i] = part - carry * kBase;
    }
    if (carry > 0) sum.push_back(carry);
    return sum;
}

// `greater` must not be less than `smaller`, or the last borrow is lost. The result may have zeros
// at the end, which the constructor trims.
BigInteger::Parts BigInteger::Difference(const Parts& greater, const Parts& smaller) {
    Parts difference = greater;
    uint32_t borrow = 0;
    for (size_t i = 0; i < greater.size() && (i < smaller.size() || borrow > 0); ++i) {
        uint32_t take = borrow + (i < smaller.size() ? smaller[i] : 0);
        borrow = difference[i] < take;
        // 3 - 5 borrows and becomes 1'000'000'003 - 5 = 999'999'998.
        difference[i] += borrow * kBase - take;
    }
    return difference;
}

BigInteger BigInteger::operator-() const { return BigInteger(_parts, !_negative); }

BigInteger BigInteger::operator+(const BigInteger& o) const {
    if (_negative == o._negative) return BigInteger(Sum(_parts, o._parts), _negative);
    // With different signs the greater absolute value gives the sign: 5 + -7 is -(7 - 5).
    return Compare(_parts, o._parts) >= 0 ? BigInteger(Difference(_parts, o._parts), _negative)
                                          : BigInteger(Difference(o._parts, _parts), o._negative);
}

BigInteger BigInteger::operator-(const BigInteger& o) const { return *this + -o; }

BigInteger BigInteger::operator*(const BigInteger& o) const {
    Parts product(_parts.size() + o._parts.size());
    for (size_t i = 0; i < _parts.size(); ++i) {
        uint64_t carry = 0;
        for (size_t j = 0; j < o._parts.size() || carry > 0; ++j) {
            // Old part, carry and product together stay below the base squared, so uint64
            // suffices.
            uint64_t part = product[i + j] + carry;
            if (j < o._parts.size()) part += static_cast<uint64_t>(_parts[i]) * o._parts[j];
            product[i + j] = static_cast<uint32_t>(part % kBase);
            carry = part / kBase;
        }
    }
    return BigInteger(std::move(product), _negative != o._negative);
}

// Long division, part by part. Each part of the result is estimated from the two highest parts of the divisor; the
// estimate is at most 2 too high.
BigInteger::Parts BigInteger::Divide(Parts& number, const Parts& by) {
    if (by.empty()) throw std::domain_error("division by zero");
    if (Compare(number, by) < 0) return {};
    if (by.size() == 1) {
        Parts result = number;
        uint64_t rest = Shrink(result, by[0]);
        // A remainder of zero must be an empty list, not one zero part.
        number.assign(rest > 0 ? 1 : 0, static_cast<uint32_t>(rest));
        return result;
    }
    // The estimate is only that good when the divisor's highest part is at least half of the base, so both numbers are
    // scaled.
    uint64_t scale = kBase / (by.back() + 1);
    // The divisor keeps its number of parts, since its highest part plus one, times the scale, is
    // at most the base. A highest part of 1 gives a scale of 500'000'000.
    Parts divisor = by;
    Scale(divisor, scale);
    Scale(number, scale);
    size_t size = divisor.size();
    // The extra zero on top gives the first estimate a part above the divisor's highest one.
    number.resize(std::max(number.size(), size) + 1);

    Parts result(number.size() - size);
    for (size_t at = result.size(); at-- > 0;) {
        uint64_t top = number[at + size] * kBase + number[at + size - 1];
        uint64_t guess = std::min(top / divisor[size - 1], kBase - 1);
        int64_t borrow = 0;
        for (size_t i = 0; i <= size; ++i) {
            int64_t part = number[at + i] + borrow;
            if (i < size) part -= static_cast<int64_t>(guess * divisor[i]);
            // Rounds away from zero, so that the part ends up from 0 to kBase - 1: -1 borrows one
            // base and leaves 999'999'999.
            borrow = part < 0 ? -((-part + static_cast<int64_t>(kBase) - 1) / static_cast<int64_t>(kBase)) : 0;
            number[at + i] = static_cast<uint32_t>(part - borrow * static_cast<int64_t>(kBase));
        }
        // A borrow left over means the guess was too high. The divisor is added back until the
        // carry out of the top cancels it.
        while (borrow < 0) {
            --guess;
            uint32_t carry = 0;
            for (size_t i = 0; i <= size; ++i) {
                uint32_t part = number[at + i] + carry + (i < size ? divisor[i] : 0);
                carry = part >= kBase;
                number[at + i] = part - carry * kBase;
            }
            borrow += carry;
        }
        result[at] = static_cast<uint32_t>(guess);
    }
    Trim(number);
    // Scaling both numbers leaves the quotient alone but multiplies the remainder, so this
    // division is exact.
    Shrink(number, scale);
    Trim(result);
    return result;
}

BigInteger BigInteger::operator/(const BigInteger& o) const {
    // A copy, because Divide overwrites its first argument with the remainder.
    Parts rest = _parts;
    return BigInteger(Divide(rest, o._parts), _negative != o._negative);
}

BigInteger BigInteger::operator%(const BigInteger& o) const {
    Parts rest = _parts;
    Divide(rest, o._parts);
    // The remainder takes the sign of the dividend: -7 % 2 is -1, which matches -7 / 2 being -3.
    return BigInteger(std::move(rest), _negative);
}

}  // namespace engine
