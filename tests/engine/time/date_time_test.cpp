#include "engine/time/date_time.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>
#include <string>

namespace {

using namespace engine;

template <class T>
std::string Text(T value) {
    return std::string(std::string_view(TextForm<T>::Write(value)));
}

TEST(DateTime, ItsTextIsReadBack) {
    for (std::string text : {"0001-01-01T00:00:00", "2024-02-29T23:59:59.9999999Z", "2022-01-01T00:00:00.05",
                             "1969-12-31T12:00:00Z", "9999-12-31T23:59:59.9999999"}) {
        DateTime date;
        ASSERT_TRUE(TextForm<DateTime>::Read(date, text)) << text;
        EXPECT_EQ(Text(date), text);
    }
    EXPECT_EQ(Text(DateTime(638'000'000'000'000'000, DateTimeKind::Utc)), "2022-09-28T22:13:20Z");
}

TEST(DateTime, AnythingElseIsRefused) {
    for (std::string text : {"", "2024-02-30T00:00:00", "2024-02-01", "2024-02-01T24:00:00", "2024-02-01T00:00:00.",
                             "2024-02-01T00:00:00Zz", "2024-02-01T00:00:00+3:00", "0000-01-01T00:00:00",
                             "2024-2-1T00:00:00", "2024-02-01T00:00:00.12345678"}) {
        DateTime date;
        EXPECT_FALSE(TextForm<DateTime>::Read(date, text)) << text;
    }
}

class TimeZone : public testing::Test {
protected:
    void TearDown() override { _old.empty() ? (unsetenv("TZ"), tzset()) : Set(_old.c_str()); }
    static void Set(const char* zone) {
        setenv("TZ", zone, 1);
        tzset();
    }

private:
    std::string _old = std::getenv("TZ") ? std::getenv("TZ") : "";
};

TEST_F(TimeZone, LocalDatesCarryTheirOffset) {
    Set("XYZ-5:30");
    DateTime date;
    ASSERT_TRUE(TextForm<DateTime>::Read(date, "2024-05-17T08:00:00-01:00"));
    EXPECT_EQ(date.Kind(), DateTimeKind::Local);
    EXPECT_EQ(Text(date), "2024-05-17T14:30:00+05:30");
    EXPECT_EQ(Text(date.ToUtc()), "2024-05-17T09:00:00Z");
}

TEST(DateTime, TheLeastAndTheGreatestSurviveArithmetic) {
    EXPECT_EQ(DateTime::Greatest() + TimeSpan::FromDays(1), DateTime::Greatest());
    EXPECT_EQ(DateTime::Greatest() + TimeSpan::Greatest(), DateTime::Greatest());
    EXPECT_EQ(DateTime::Least() - TimeSpan::Greatest(), DateTime::Least());
    EXPECT_EQ(TimeSpan::Greatest() + TimeSpan{1}, TimeSpan::Greatest());
    EXPECT_EQ(TimeSpan::Least() - TimeSpan{1}, TimeSpan::Least());
    EXPECT_EQ(TimeSpan::FromDays(1e30), TimeSpan::Greatest());
}

TEST(DateTime, KnowsTheCalendar) {
    DateTime date = DateTime::FromDate(2024, 12, 31, 18, 5, 9);
    EXPECT_EQ(date.Year() * 10000 + date.Month() * 100 + date.Day(), 20241231);
    EXPECT_EQ(date.DayOfYear(), 366);
    EXPECT_EQ(date.DayOfWeek(), 2);
    EXPECT_EQ(date.Hour() * 10000 + date.Minute() * 100 + date.Second(), 180509);
    EXPECT_EQ((date + TimeSpan::FromHours(6)).Date(), DateTime::FromDate(2025, 1, 1));
    EXPECT_THROW(DateTime::FromDate(2023, 2, 29), std::out_of_range);
}

TEST(TimeSpan, ItsTextIsReadBack) {
    for (std::string text :
         {"00:00:00", "-00:00:01.5000000", "10.23:59:59", "-10675199.02:48:05.4775808", "10675199.02:48:05.4775807"}) {
        TimeSpan span;
        ASSERT_TRUE(TextForm<TimeSpan>::Read(span, text)) << text;
        EXPECT_EQ(Text(span), text);
    }
    for (std::string text :
         {"", "1", "24:00:00", "00:60:00", "10675199.02:48:05.4775808", "99999999.00:00:00", "1:2:3"}) {
        TimeSpan span;
        EXPECT_FALSE(TextForm<TimeSpan>::Read(span, text)) << text;
    }
}

}  // namespace
