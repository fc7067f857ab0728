/*
 * Drives offers through launches, elapsed time, travel, restarts and purchases, and checks the
 * status, the windows asked for and the saved records along the way. Each test first loads its own
 * offers next to the shipped ones, then steers the machine by direct calls. Reading the windows
 * empties their list, so an expectation covers only the requests made since the previous read or
 * restart.
 */
#include "engine/strings/format.h"
#include "offers/offers_rig.h"

namespace game {
namespace {

using namespace engine;

// `members` is pasted in as raw JSON, so it needs at least one member and no comma at its end. The
// outer braces stay outside the pattern, where braces mark placeholders.
std::string PlainOffer(std::string_view id, std::string_view members) {
    return "{" + Format(R"("$type": "OfferCommonConfig", "Id": "{0}", "IslandIds": ["Main"], {1})", id, members) + "}";
}

constexpr char kHourly[] = R"("Duration": 3600, "Cooldown": 7200, "MaxRepeatCount": -1)";

using OffersMachineTest = OffersRig;

TEST_F(OffersMachineTest, ATimedOfferRunsRestsAndReturnsOnlyWithAStart) {
    Load(PlainOffer("a", kHourly + std::string(R"(, "ShowOnEveryStart": true)")));
    Machine().Launch("a");
    EXPECT_EQ(StatusOf("a"), Status::Active);
    Travel("MainLevel");
    EXPECT_EQ(TakeWindows(), "a");
    Restart();
    EXPECT_EQ(TakeWindows(), "a");
    Pass(kHour + 1);
    EXPECT_EQ(StatusOf("a"), Status::Cooldown);
    // The clock is now 10801 seconds past the launch, just over 3600 + 7200. The cooldown has
    // ended, but only a start or a travel may launch the offer again.
    Pass(2 * kHour);
    EXPECT_EQ(StatusOf("a"), Status::AwaitingStart);

    Travel("ZooLevel");
    Restart();
    EXPECT_EQ(StatusOf("a"), Status::AwaitingIsland);
    Travel("MainLevel");
    EXPECT_EQ(Saved().Find("a")->LaunchesCount, 2);
    EXPECT_EQ(TakeWindows(), "a");

    // After this mark the offer counts as completed once its hour is over. Neither a restart nor a
    // launch then revives it, until RemoveOffers clears it.
    Machine().MarkDeactivated("a");
    Pass(kHour);
    EXPECT_EQ(Saved().CompletedOffers, std::vector<std::string>{"a"});
    Restart();
    Machine().Launch("a");
    EXPECT_EQ(StatusOf("a"), Status::None);
    Machine().RemoveOffers({"a"});
    Machine().Launch("a");
    EXPECT_EQ(StatusOf("a"), Status::Active);
}

TEST_F(OffersMachineTest, AOneTimeOfferWaitsUntilItHasBeenSeen) {
    Load(PlainOffer("once", R"("MaxRepeatCount": 1)") + "," + PlainOffer("again", R"("MaxRepeatCount": -1)"));
    Machine().Launch("once");
    Machine().Launch("again");
    Restart();
    EXPECT_EQ(TakeWindows(), "once again");

    // The listed windows never set Showed, so the test does it in their place.
    Saved().Find("once")->Showed = Saved().Find("again")->Showed = true;
    Restart();
    EXPECT_EQ(StatusOf("once"), Status::None);
    // Without a cooldown, it comes back in the same pass, and nobody notices.
    EXPECT_EQ(StatusOf("again"), Status::Rewards);
    EXPECT_EQ(TakeWindows(), "again");
}

TEST_F(OffersMachineTest, AGroupRunsOneAtATimeAndATagOneARun) {
    const std::string once = R"("MaxRepeatCount": 1, )";
    Load(
        Join(std::vector{PlainOffer("a", once + R"("OfferGroup": "g", "GroupTag": "t")"),
                         PlainOffer("b", once + R"("OfferGroup": "g")"), PlainOffer("c", once + R"("OfferGroup": "g")"),
                         PlainOffer("tagged", once + R"("GroupTag": "t")")},
             ","));
    Machine().Launch("a");
    Machine().Launch("b");
    EXPECT_EQ(StatusOf("b"), Status::AwaitingStart);
    Machine().Complete("a");
    EXPECT_EQ(StatusOf("b"), Status::Rewards);

    // Stopping b frees the group without a purchase. Completing a for the second time must not add
    // it to PurchasedOffers again.
    Machine().Stop("b");
    Machine().Complete("a");
    Machine().Launch("c");
    EXPECT_EQ(StatusOf("c"), Status::Rewards) << "an offer that was dropped keeps its group busy";
    EXPECT_EQ(Saved().PurchasedOffers, std::vector<std::string>{"a"});

    // The launch of a has used up tag "t" for this run, although a is already complete. Only the
    // new machine after Restart lets this offer through.
    Machine().Launch("tagged");
    EXPECT_EQ(StatusOf("tagged"), Status::None);
    Restart();
    Machine().Launch("tagged");
    EXPECT_EQ(StatusOf("tagged"), Status::Rewards);
}

TEST_F(OffersMachineTest, ALastShowOutlastsTravelsAndStartsButNotATakeOrAnOpenWindow) {
    const std::string members = kHourly + std::string(R"(, "ShowOnFinish": true)");
    Load(PlainOffer("left", members) + "," + PlainOffer("taken", members) + "," + PlainOffer("open", members));
    for (const char* id : {"left", "taken", "open"}) Machine().Launch(id);
    Machine().Complete("taken");
    Windows.Open = "open";
    // Drops the requests made at launch, so that the next read shows only those made at the end of
    // the hour.
    TakeWindows();
    Pass(kHour + 1);
    EXPECT_EQ(TakeWindows(), "left");
    EXPECT_EQ(StatusOf("open"), Status::WaitingLastShow) << "he may still take it";
    CloseWindowOf("open");

    Travel("ZooLevel");
    Travel("MainLevel");
    EXPECT_EQ(TakeWindows(), "") << "the first request still waits";
    Restart();
    EXPECT_EQ(TakeWindows(), "left");
    CloseWindowOf("left");
    for (const char* id : {"left", "taken", "open"}) EXPECT_EQ(StatusOf(id), Status::Cooldown) << id;
}

TEST_F(OffersMachineTest, OneWithoutALastShowThatLayOpenAtItsEndEndsWhenTheGameIsLeft) {
    Load(PlainOffer("open", kHourly));
    Machine().Launch("open");
    Windows.Open = "open";
    Pass(kHour + 1);
    EXPECT_EQ(StatusOf("open"), Status::WaitingLastShow) << "he may still take it";
    // The window disappears without a closing event, so the restart alone has to finish the offer.
    Windows.Open = "";
    Restart();
    EXPECT_EQ(TakeWindows(), "");
    EXPECT_EQ(StatusOf("open"), Status::Cooldown);
}

TEST_F(OffersMachineTest, AStartDropsRecordsThatNoLongerFit) {
    Load(PlainOffer("a", kHourly) + "," + PlainOffer("b", kHourly));
    // Writes straight into the save, past the machine, to make records that Launch would not
    // produce.
    auto add = [this](std::shared_ptr<BaseOfferData> record, const char* id, int launches) {
        record->ID = id;
        record->LaunchesCount = launches;
        Saved().ActiveOffers.push_back(record);
    };
    add(std::make_shared<BaseOfferData>(), "a", 1);
    add(std::make_shared<BaseOfferData>(), "gone", 1);
    add(std::make_shared<ChainOfferData>(), "b", 1);
    add(std::make_shared<BaseOfferData>(), "a", 2);
    Restart();
    ASSERT_EQ(Saved().ActiveOffers.size(), 1u);
    EXPECT_EQ(Saved().Find("a")->LaunchesCount, 2);
    // The whole text is compared, so the order counts: b is reported before "gone", although its
    // record was added later. Taking the errors also keeps TearDown from failing.
    EXPECT_EQ(
        TakeErrors(),
        "Offer b changed its type, removed from list\nOffer config with id gone not found, was removed from list\n"
        "Offer a is a duplicate, removed from list.");
    EXPECT_TRUE(Game.HasLogged("remove_duplicate"));
}

}  // namespace
}  // namespace game
