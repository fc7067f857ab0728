#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// A whole number of any size.
class BigInteger {
public:
    BigInteger() = default;
    BigInteger(int64_t number);

    // Reads decimal digits with an optional sign. Empty for anything else.
    static std::optional<BigInteger> Parse(std::string_view text);
    std::string ToText() const;
    // Empty when the number doesn't fit.
    std::optional<int64_t> ToInt64() const;
    double ToDouble() const;

    bool IsZero() const { return _parts.empty(); }
    bool IsNegative() const { return _negative; }

    BigInteger operator-() const;
    BigInteger operator+(const BigInteger& o) const;
    BigInteger operator-(const BigInteger& o) const;
    BigInteger operator*(const BigInteger& o) const;
    // Rounds toward zero, so that -7 / 2 is -3. Throws std::domain_error for a division by zero.
    BigInteger operator/(const BigInteger& o) const;
    BigInteger operator%(const BigInteger& o) const;
    BigInteger& operator+=(const BigInteger& o) { return *this = *this + o; }
    BigInteger& operator-=(const BigInteger& o) { return *this = *this - o; }
    BigInteger& operator*=(const BigInteger& o) { return *this = *this * o; }
    BigInteger& operator/=(const BigInteger& o) { return *this = *this / o; }
    std::strong_ordering operator<=>(const BigInteger& o) const;
    bool operator==(const BigInteger& o) const = default;

private:
    // The absolute value: nine decimal digits in each part, the lowest part first, without zeros at the end.
    using Parts = std::vector<uint32_t>;

    BigInteger(Parts parts, bool negative);
    static std::strong_ordering Compare(const Parts& a, const Parts& b);
    static Parts Sum(const Parts& a, const Parts& b);
    static Parts Difference(const Parts& greater, const Parts& smaller);
    // The remainder is left in `number`.
    static Parts Divide(Parts& number, const Parts& by);

    Parts _parts;
    bool _negative = false;
};

}  // namespace engine
