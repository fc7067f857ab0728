/*
 * Checks the price of finishing a process at once, and how a reduction modifier shortens a
 * completion time. The price checks share one service, so an override stays in force until it is
 * cleared. The time service works without the fixture and is built on the spot.
 */
#include <gtest/gtest.h>

#include "economy/currencies/currency_service.h"
#include "economy/currencies/time_calculation_service.h"
#include "economy/economy_fixture.h"

using namespace game;

using SkipPriceTest = EconomyTest;

TEST_F(SkipPriceTest, FollowsTheMinutesAndTheOverrides) {
    auto& currencies = Get<CurrencyService>();
    EXPECT_EQ(currencies.ProcessCompleteFreeSeconds(), 5);
    // A begun minute counts in full, but a fraction of a second does not: 60.9 still costs 1,
    // while 61 costs 2.
    const std::pair<double, int> prices[] = {{0, 1},   {60.9, 1}, {61, 2},    {120, 2},   {121, 4},    {181, 5},
                                             {300, 5}, {600, 8},  {3600, 38}, {7200, 73}, {86400, 852}};
    for (auto [seconds, price] : prices) EXPECT_EQ(currencies.GetProcessCompletePrice(seconds, true), price) << seconds;

    // The modifier acts before the rounding: an hour costs 186, not 5 * 38 = 190, because 186 / 5
    // = 37.2 is what rounds up to 38. Passing false leaves the modifier out.
    currencies.OverrideCompletionPriceModifier(5);
    EXPECT_EQ(currencies.GetProcessCompletePrice(61, true), 10);
    EXPECT_EQ(currencies.GetProcessCompletePrice(121, true), 18);
    EXPECT_EQ(currencies.GetProcessCompletePrice(3600, true), 186);
    EXPECT_EQ(currencies.GetProcessCompletePrice(3600, false), 38);

    // Zero counts as a set price, not as the lack of an override.
    currencies.OverridePrice(0);
    EXPECT_EQ(currencies.GetProcessCompletePrice(3600, false), 0);
    currencies.ClearPriceOverride();
    currencies.ClearCompletionPriceModifierOverride();
    EXPECT_EQ(currencies.GetProcessCompletePrice(3600, true), 38);
}

TEST(TimeCalculation, RoundsOnlyAShortenedTime) {
    TimeCalculationService times;
    EXPECT_EQ(times.GetActualCompletionTime(45.3f), 45.3f);
    times.OverrideReductionModifier(0.5f);
    // Half of 19 stays 9.5, but 22.5 goes to 20, 55 to 60 and 90 to 120: tens of seconds first,
    // then whole minutes.
    const std::pair<float, float> halved[] = {{19, 9.5f}, {20, 10},  {45, 20},   {110, 60},
                                              {120, 60},  {125, 60}, {180, 120}, {200, 120}};
    for (auto [full, left] : halved) EXPECT_EQ(times.GetActualCompletionTime(full), left) << full;
}
