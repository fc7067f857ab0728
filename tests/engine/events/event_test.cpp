/*
 * Checks which listeners an event calls when its list or their owners change, and that references
 * notice a destroyed object.
 */
#include "engine/events/event.h"

#include <gtest/gtest.h>

#include <memory>
#include <stdexcept>
#include <string>

namespace {

using namespace engine;

struct Owner : Tracked {};

TEST(Event, RaisesTheListAsItStood) {
    Event<int> event;
    std::string heard;
    ListenerId second = 0;
    event.Add([&](int) {
        heard += 'a';
        // A raise works on the list as it began: the removed "b" is still heard and the added "c"
        // is not. The second raise then gives "a" and one "c", making "abac".
        event.Remove(second);
        event.Add([&](int) { heard += 'c'; });
    });
    second = event.Add([&](int) { heard += 'b'; });
    event.Raise(1);
    EXPECT_EQ(heard, "ab");
    event.Raise(1);
    EXPECT_EQ(heard, "abac");
}

TEST(Event, SkipsListenersWhoseOwnerIsGoneAndStopsAtAFailure) {
    Event<> event;
    int calls = 0;
    auto owner = std::make_unique<Owner>();
    event.Add(*owner, [&] { ++calls; });
    event.Add([] { throw std::runtime_error("stop"); });
    event.Add([&] { ++calls; });
    owner.reset();
    EXPECT_THROW(event.Raise(), std::runtime_error);
    // The first listener's owner is gone, and the failure keeps the third from being called.
    EXPECT_EQ(calls, 0);
}

TEST(Event, LetsGoOfListenersWhoseOwnerIsGone) {
    Event<> event;
    auto captured = std::make_shared<int>();
    // The temporary owner dies with the statement, so later additions must clear out dead
    // listeners.
    for (int i = 0; i < 100; ++i) event.Add(Owner(), [captured] {});
    EXPECT_LE(captured.use_count(), 2);
}

TEST(Ref, ReadsAsGoneFromEveryHolder) {
    auto owner = std::make_unique<Owner>();
    Ref<Owner> first(owner.get());
    Ref<Tracked> second = first;
    EXPECT_TRUE(second);
    owner.reset();
    EXPECT_FALSE(first);
    EXPECT_FALSE(second);
    EXPECT_TRUE(second.WasSet());
    EXPECT_THROW(*first, std::logic_error);
}

}  // namespace
