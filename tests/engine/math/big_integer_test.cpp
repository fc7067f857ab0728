/*
 * Checks whole numbers of unlimited length in two ways: with long random digits the operations
 * must undo each other, and with numbers of 64 bits the results must equal those of the built-in
 * operators. Constant seeds repeat the same numbers in every run.
 */
#include "engine/math/big_integer.h"

#include <gtest/gtest.h>

#include <random>

namespace {

using engine::BigInteger;

std::string Digits(std::mt19937& random, int most) {
    // Long runs of 0 and 9 are where carries may go wrong.
    static constexpr std::string_view kDigits = "0000999991234567";
    std::string text = random() % 2 ? "-" : "";
    for (int length = 1 + random() % most; length > 0; --length) text += kDigits[random() % kDigits.size()];
    return text;
}

TEST(BigInteger, TheFourOperationsAgreeWithEachOther) {
    std::mt19937 random(7);
    for (int i = 0; i < 20'000; ++i) {
        BigInteger a = *BigInteger::Parse(Digits(random, 70));
        BigInteger b = *BigInteger::Parse(Digits(random, 40));
        ASSERT_EQ(a + b - b, a);
        ASSERT_EQ(BigInteger::Parse(a.ToText()), a);
        if (b.IsZero()) continue;
        BigInteger rest = a % b;
        ASSERT_EQ(a / b * b + rest, a) << a.ToText() << " / " << b.ToText();
        // The equation above would also hold for a wrong quotient with a matching rest; only a
        // rest smaller than the divisor settles both.
        ASSERT_LT(rest.IsNegative() ? -rest : rest, b.IsNegative() ? -b : b);
    }
}

TEST(BigInteger, AgreesWithPlainNumbers) {
    std::mt19937_64 random(7);
    for (int i = 0; i < 20'000; ++i) {
        // Shifting by 0 to 62 bits mixes small and large sizes. The divisor is shifted by at least
        // 32, so it fits into 32 bits.
        int64_t a = static_cast<int64_t>(random()) >> random() % 63;
        int64_t b = static_cast<int64_t>(random()) >> (32 + random() % 31);
        if (b == 0) continue;
        ASSERT_EQ((BigInteger(a) / b).ToInt64(), a / b);
        ASSERT_EQ((BigInteger(a) % b).ToInt64(), a % b);
        ASSERT_EQ(BigInteger(a) <=> BigInteger(b), a <=> b);
    }
    EXPECT_EQ(BigInteger(INT64_MIN).ToText(), "-9223372036854775808");
    EXPECT_EQ(BigInteger(INT64_MIN).ToInt64(), INT64_MIN);
    // The negated value is 2^63, one more than int64_t can hold.
    EXPECT_EQ((-BigInteger(INT64_MIN)).ToInt64(), std::nullopt);
    EXPECT_THROW(BigInteger(1) / 0, std::domain_error);
}

TEST(BigInteger, ReadsDigitsOnly) {
    for (std::string_view text : {"", "-", "1 ", "--1", "1.0", "12345678901234567x9", "1-23456789"}) {
        EXPECT_EQ(BigInteger::Parse(text), std::nullopt) << text;
    }
    EXPECT_EQ(BigInteger::Parse("-000"), BigInteger());
    EXPECT_EQ(BigInteger::Parse("100000000000000000000")->ToText(), "100000000000000000000");
}

}  // namespace
