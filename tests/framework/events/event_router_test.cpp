/*
 * Checks how listeners receive events: newest first, by event class, and synchronously, so a
 * nested trigger finishes before the next older listener runs. The fixture's listeners append
 * letters to one shared string, which makes the order of letters the order of delivery. Raise
 * empties that string, sends one energy event and returns what was heard. A subscription lasts
 * until its Disposable, or the collection that owns it, is disposed.
 */
#include "framework/events/event_router.h"

#include <gtest/gtest.h>

#include <optional>

#include "framework/events/catalogue/player_events.h"

namespace game {
namespace {

class EventRouterTest : public testing::Test {
protected:
    Disposable Listen(char name, std::function<void()> then = [] {}) {
        return Events.Get<EnergyChangedEvent>().Subscribe([this, name, then] {
            Heard += name;
            then();
        });
    }
    std::string Raise() {
        Heard.clear();
        Events.Trigger<EnergyChangedEvent>(1);
        return Heard;
    }

    EventRouter Events;
    // Declared after Events, so the subscriptions end while the router still exists.
    DisposableCollection Subscriptions;
    std::string Heard;
};

TEST_F(EventRouterTest, DeliversNewestFirstAndOnlyToItsOwnClass) {
    EXPECT_EQ(Raise(), "");
    for (char name : {'A', 'B', 'C'}) Listen(name).AddTo(Subscriptions);
    Events.Get<ExperienceChangedEvent>().Subscribe([this](int) { Heard += 'X'; }).AddTo(Subscriptions);
    EXPECT_EQ(Raise(), "CBA");
    Subscriptions.Dispose();
    EXPECT_EQ(Raise(), "");
}

TEST_F(EventRouterTest, FiltersNarrowOneSubscriptionAndStopAtTheFirstRefusal) {
    Listen('A').AddTo(Subscriptions);
    Events.Get<EnergyChangedEvent>()
        .Filter([](int delta) { return delta > 1; })
        .Filter([this](int delta) { return Heard += '?', delta < 5; })
        .Subscribe([this](int delta) { Heard += std::to_string(delta); })
        .AddTo(Subscriptions);
    Listen('B').AddTo(Subscriptions);
    for (int delta : {1, 3, 7}) Events.Trigger<EnergyChangedEvent>(delta);
    // Delta 1 fails the first filter, so the second adds no '?' and the result is "BA"; 3 passes
    // both and gives "B?3A"; 7 stops at the second and gives "B?A".
    EXPECT_EQ(Heard, "BAB?3AB?A");
}

TEST_F(EventRouterTest, ListenersMayComeAndGoDuringADelivery) {
    Listen('A').AddTo(Subscriptions);
    Disposable b = Listen('B');
    Disposable c;
    c = Listen('C', [&] {
        c.Dispose();
        c.Dispose();
        b.Dispose();
        for (char name : {'D', 'E', 'F', 'G'}) Listen(name).AddTo(Subscriptions);
    });
    // C removed B before its turn, and D to G joined too late for the event already under way, so
    // A alone follows C.
    EXPECT_EQ(Raise(), "CA");
    EXPECT_EQ(Raise(), "GFEDA");

    Listen('H', [&] { Events.Get<EnergyChangedEvent>().UnsubscribeAll(); }).AddTo(Subscriptions);
    EXPECT_EQ(Raise(), "H");
    EXPECT_EQ(Raise(), "");
}

TEST_F(EventRouterTest, ChainsRunDepthFirst) {
    int level = 2;
    Listen('A').AddTo(Subscriptions);
    // The lambda is called when the energy event arrives, not at subscription, so the chain sends
    // 3 rather than 2.
    Events.Get<EnergyChangedEvent>()
        .Trigger<PlayerLevelChangedEvent>(Events, [&] { return level; })
        .AddTo(Subscriptions);
    Events.Get<PlayerLevelChangedEvent>()
        .Subscribe([this](int now) {
            Heard += std::to_string(now);
            Events.Trigger<EnergyShopClosedEvent>();
        })
        .AddTo(Subscriptions);
    Events.Get<EnergyShopClosedEvent>().Subscribe([this] { Heard += '!'; }).AddTo(Subscriptions);
    level = 3;
    EXPECT_EQ(Raise(), "3!A");
}

TEST_F(EventRouterTest, AFailingListenerCostsTheOlderOnesThatEventOnly) {
    bool fails = true;
    Listen('A').AddTo(Subscriptions);
    Listen('B', [&] {
        // The flag is cleared before the throw, so the second Raise gets past B and reaches A
        // again.
        if (std::exchange(fails, false)) throw std::runtime_error("no");
    }).AddTo(Subscriptions);
    EXPECT_THROW(Raise(), std::runtime_error);
    EXPECT_EQ(Heard, "B");
    EXPECT_EQ(Raise(), "BA");
}

TEST_F(EventRouterTest, ASharedPayloadOutlivesItsHolder) {
    struct SharedNumberEvent : GameEvent<std::shared_ptr<int>> {};
    auto holder = std::make_shared<int>(7);
    Events.Get<SharedNumberEvent>()
        .Subscribe([this](const auto& n) { Heard = n ? std::to_string(*n) : "gone"; })
        .AddTo(Subscriptions);
    // Being newer, this listener drops the holder before the other one reads the number, which
    // must still be alive for the rest of the delivery.
    Events.Get<SharedNumberEvent>().Subscribe([&] { holder = nullptr; }).AddTo(Subscriptions);
    Events.Trigger<SharedNumberEvent>(holder);
    EXPECT_EQ(Heard, "7");
}

TEST_F(EventRouterTest, OwnerAndRouterMayEndInEitherOrder) {
    {
        DisposableCollection owner;
        Listen('A').AddTo(owner);
    }
    EXPECT_EQ(Raise(), "");

    auto shortLived = std::make_unique<EventRouter>();
    // This subscription outlives its router, so disposing it later must cope with a router that is
    // gone.
    shortLived->Get<EnergyChangedEvent>().Subscribe([] {}).AddTo(Subscriptions);
    shortLived = nullptr;
    Subscriptions.Dispose();
}

}  // namespace
}  // namespace game
