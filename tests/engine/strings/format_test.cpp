/*
 * Pins down the text that Format produces for numbers, dates and time spans, the patterns it
 * refuses, and the small helpers for splitting, replacing and parsing.
 */
#include "engine/strings/format.h"

#include <gtest/gtest.h>

#include "engine/motion/ease.h"
#include "engine/strings/strings.h"

using namespace engine;

TEST(Format, WritesValuesInTheirStyles) {
    DateTime date = DateTime::FromDate(2026, 3, 7, 0, 5, 9);
    // One day, 2 hours, 3 minutes and 4.25 seconds: 86400 + 7200 + 180 + 4.25.
    TimeSpan span = TimeSpan::FromSeconds(93784.25);
    // Halves round away from zero (0.125 to 0.13, 2.5 to 3), and -0.01 loses its sign when it
    // rounds to zero. An enum value without a name is written as its number. Midnight is 12 in the
    // "hh" of a date, and "f" cuts 0.25 to 2.
    const std::pair<std::string, const char*> cases[] = {
        {Format("{1}-{0}-{1}", "a", 2), "2-a-2"},
        {Format("{{{0}}}", true), "{True}"},
        {Format("{0:00}:{1:00}:{2:00}", 5, 120, -7), "05:120:-07"},
        {Format("{0} {1} {2}", 0.1f, 3.0, Ease::OutBack), "0.1 3 OutBack"},
        {Format("{0}", static_cast<Ease>(200)), "200"},
        {Format("{0:F2} {1:F0} {2:0.##} {3:F1} {4:F2}", 0.125, 2.5, 1.5, -0.01, 7), "0.13 3 1.5 0.0 7.00"},
        {Format("[{0,4}][{0,-4}]", 12), "[  12][12  ]"},
        {Format("{0}|{1}", std::optional<int>(), std::optional<int>(4)), "|4"},
        {Format("{0:HH':'mm dd'.'MM'.'yyyy}", date), "00:05 07.03.2026"},
        {Format("{0:yy-M-d hh:mm:ss}", date), "26-3-7 12:05:09"},
        {Format("{0:d\\.hh\\:mm\\:ss\\.f}", span), "1.02:03:04.2"},
    };
    for (const auto& [written, expected] : cases) EXPECT_EQ(written, expected);
}

TEST(Format, RefusesBrokenPatterns) {
    for (const char* pattern : {"{1}", "{0", "0}", "{}", "{-1}", "{0:Q}", "{0,x}"}) {
        EXPECT_THROW(Format(pattern, 1), FormatError) << pattern;
    }
    // In a time span's pattern a colon must be escaped, unlike in a date's.
    EXPECT_THROW(Format("{0:hh:mm}", TimeSpan()), FormatError);
}

TEST(Strings, SplitAndParse) {
    EXPECT_EQ(Split("a;;b;", ';'), (std::vector<std::string>{"a", "", "b", ""}));
    EXPECT_EQ(Split(";a;;b", ';', EmptyPieces::Drop), (std::vector<std::string>{"a", "b"}));
    // Text that was put in is not searched again, or the X in "XY" would never end.
    EXPECT_EQ(Replaced("aXbXX", "X", "XY"), "aXYbXYXY");
    EXPECT_EQ(ParseNumber<int>(" +12 "), 12);
    // The last number is one more than an int can hold.
    for (const char* text : {"", "1 2", "1.5", "+-1", "2147483648"}) EXPECT_FALSE(ParseNumber<int>(text)) << text;
}
