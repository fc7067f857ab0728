/*
 * Holds shared helpers to their exact results: a subscription that ends once, the conversion
 * between dates and Unix seconds, the text and equality of operation results, and the signing of
 * requests. The tests share nothing with each other.
 */
#include <gtest/gtest.h>

#include "support/common/subscription.h"
#include "support/common/unix_timestamp.h"
#include "support/operations/operation_result.h"
#include "support/server/request_signing.h"

namespace game {
namespace {

TEST(SubscriptionTest, EndsOnceButStillNotifies) {
    struct Counted : NotificationSubscription {
        using NotificationSubscription::NotificationSubscription;
        // Counts the calls, as a second Dispose must not get here again.
        void OnDispose() override { ++Ends; }
        int Ends = 0;
    };
    int calls = 0;
    Counted subscription([&] { ++calls; });
    subscription.Dispose();
    subscription.Dispose();
    subscription.NotifySubscriber();
    EXPECT_TRUE(subscription.Canceled());
    EXPECT_EQ(subscription.Ends, 1);
    EXPECT_EQ(calls, 1);
}

TEST(UnixTimestampTest, CutsTowardZeroAndKnowsTheEndsOfTheCalendar) {
    using namespace UnixTimestamp;
    auto epoch = engine::DateTime::FromDate(1970, 1, 1);
    // There are ten million ticks in a second. The first two are 0.9 and -0.5 seconds, and both
    // become 0, where rounding down would make -1 of the second.
    for (auto [ticks, seconds] : {std::pair{9'000'000, 0}, {-5'000'000, 0}, {-10'000'000, -1}}) {
        EXPECT_EQ(ToUnixTimestamp(epoch + engine::TimeSpan{ticks}), seconds);
    }
    // The last whole second of the year 9999. One second more is out of range, as checked below.
    EXPECT_EQ(ToDateTime(253'402'300'799), engine::DateTime::FromDate(9999, 12, 31, 23, 59, 59));
    EXPECT_EQ(ToDateTime(0).Kind(), engine::DateTimeKind::Utc);
    EXPECT_THROW(ToDateTime(253'402'300'800), std::out_of_range);
    EXPECT_THROW(ToDateTime(INT64_MIN), std::out_of_range);
}

TEST(OperationResultTest, ComparesAndReadsByItsMembers) {
    EXPECT_EQ(OperationResult<>::Success().ToText(), "IsSuccess: True, Message: ");
    EXPECT_EQ(OperationResult<int>(42).ToText(), "OperationResult { IsSuccess = True, Message = , Result = 42 }");
    // A value alone means success with an empty message.
    EXPECT_EQ(OperationResult<int>(1), OperationResult<int>(1, true, ""));
    EXPECT_NE(OperationResult<int>(1), OperationResult<int>(1, false, ""));
    EXPECT_EQ(OperationResult<>::Failure("no").Deconstruct(), std::tuple(false, true, std::string("no")));
}

TEST(RequestSigningTest, WritesWhatTheServerExpects) {
    // The first three groups have their bytes reversed. The hash of "abc", seen whole in the
    // signature below, begins with 90015098 3cd2 4fb0 and becomes 98500190-d23c-b04f.
    EXPECT_EQ(ToUuid("abc"), "98500190-d23c-b04f-d696-3f7d28e17f72");
    EXPECT_EQ(ToUuid(""), "d98c1dd4-008f-04b2-e980-0998ecf8427e");
    // The two texts are joined before hashing, so "a" and "bc" give the hash of "abc".
    EXPECT_EQ(ToSignature("a", "bc"), "900150983cd24fb0d6963f7d28e17f72");

    engine::OrderedMap<std::string, std::string> first, second;
    AddRequestSignature(first, "key");
    AddRequestSignature(second, "key");
    const std::string& uuid = first.At("x-request-uuid");
    EXPECT_EQ(uuid.size(), 36u);
    // The first digit of the third group, where a random UUID has its version.
    EXPECT_EQ(uuid[14], '4');
    EXPECT_NE(uuid, second.At("x-request-uuid"));
    EXPECT_EQ(first.At("x-signature"), ToSignature(uuid, "key"));
}

}  // namespace
}  // namespace game
