/*
 * Checks the text that named adapters make of durations and amounts. A value goes through Adapted,
 * which looks the adapter up by its name and reads the result as a string, while the shortening
 * rules are also called directly with options made here. Both tests end by switching the locale,
 * so the lines before that rely on the starting one.
 */
#include "engine/binding/adapter.h"
#include "framework/utils/time_info.h"
#include "support/ui_fixture.h"
#include "ui/adapters/short_string.h"

using namespace engine;
using namespace game;

namespace {

using AdaptersTest = UiTest;

std::string Adapted(std::string_view adapter, const BoundValue& value) {
    return MakeAdapter(adapter)->Convert(value).As<std::string>();
}

TEST_F(AdaptersTest, Durations) {
    constexpr double kHour = 3600, kDay = 24 * kHour;
    constexpr auto named = "TimersTimeSpanToNamedString", two = "TimersTimeSpanToShortNamedString",
                   one = "TimersTimeSpanToShortestNamedString", plain = "TimeLeftAdapter",
                   shortest = "ShortTimeLeftAdapter", fields = "TimeSpanToStringFormattedTo2OptionsAdapter";
    // Values are cut, not rounded: 239 seconds show as 03m. Yet 40 seconds show as 01m in the
    // named form, and only 0.5 gives 00m. In the last row -3665 seconds are -1 hour, -1 minute and
    // -5 seconds, and the text holds the last two.
    const std::tuple<const char*, double, const char*> cases[] = {
        {named, kDay + 2 * kHour + 239, "01d 02h 03m"},
        {named, 40, "00d 00h 01m"},
        {named, 0.5, "00d 00h 00m"},
        {two, kDay - 1, "23h 59m"},
        {two, kDay, "01d 00h"},
        {two, 59, "00m 59s"},
        {one, 2 * kDay - 1, "01d"},
        {one, kHour - 1, "59m"},
        {one, 0, "00s"},
        {plain, 2 * kDay + 14 * kHour, "2d 14h"},
        {plain, 305, "5m 5s"},
        {shortest, 2 * kDay + 14 * kHour, "2d"},
        {fields, 120 * kDay, "120:00"},
        {fields, 5 * kHour + 420, "05:07"},
        {fields, -kHour - 65, "-01:-05"},
    };
    for (auto [adapter, seconds, text] : cases)
        EXPECT_EQ(Adapted(adapter, TimeSpan::FromSeconds(seconds)), text) << adapter;

    // The total decides whether hours appear, not the time left: with a total of 59 minutes, 70
    // minutes left read 10:00.
    auto clock = [](double total, double left) {
        return Adapted("TimersTimeSpanToString", TimeInfo{TimeSpan::FromMinutes(total), TimeSpan::FromMinutes(left)});
    };
    EXPECT_EQ(clock(60, 5), "00:05:00");
    EXPECT_EQ(clock(59, 70), "10:00");
    EXPECT_EQ(clock(2000, 26 * 60), "26:00:00");

    Get<LocalizationManager>().SetLocale("DE");
    EXPECT_EQ(Adapted(two, TimeSpan::FromDays(1)), "01T 00h");
}

TEST_F(AdaptersTest, ShortAmounts) {
    ShortStringAdapterOptions options{{{"K", "1000", "1000", 1}, {"M", "1000000", "1000000", 3}}};
    // Digits beyond the limit are dropped, so 1550 gives 1.5K and 999999 stays below 1M. Negative
    // amounts pass unshortened.
    const std::pair<int, const char*> cases[] = {{999, "999"},       {1000, "1K"},        {1550, "1.5K"},
                                                 {999999, "999.9K"}, {1001000, "1.001M"}, {1500000, "1.5M"},
                                                 {-1500, "-1500"}};
    for (auto [amount, text] : cases) EXPECT_EQ(ConvertToShortString(amount, &options), text);
    options.IsRemoveTrailingZeros = false;
    EXPECT_EQ(ConvertToShortString(1500000, &options), "1.500M");
    options.Shorteners[0].Threshold = "many";
    // A threshold that isn't a number throws even for 1, an amount too small to be shortened.
    EXPECT_THROW(ConvertToShortString(1, &options), FormatError);

    EXPECT_EQ(Adapted("IntToShortStringAdapter(Money)", 12345), "12.3K");
    // 10^26 divided by a million leaves 10^20, more than a 64-bit integer can hold.
    EXPECT_EQ(Adapted("BigIntToShortStringAdapter(Money)", *BigInteger::Parse("1" + std::string(26, '0'))),
              "1" + std::string(20, '0') + "M");
    Get<LocalizationManager>().SetLocale("DE");
    EXPECT_EQ(Adapted("IntToShortStringAdapter(Money)", 12345), "12,3K");
}

}  // namespace
