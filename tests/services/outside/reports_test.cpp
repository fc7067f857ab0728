#include "engine/device/reports.h"

#include "engine/device/device.h"
#include "engine/device/identity.h"
#include "engine/device/network.h"
#include "net/log_in/server_profile_info.h"
#include "services/analytics/dispatch/i_analytics_service.h"
#include "services/analytics/globals/fps_counter.h"
#include "services/analytics/i_online_status.h"
#include "services/analytics/sdks/static_analytics_storage.h"
#include "services/device/sdk_settings.h"
#include "services/device/tech_data_service.h"
#include "support/game/board_stage.h"
#include "support/game_fixture.h"
#include "support/server/request_signing.h"

using namespace engine;
using namespace game;

namespace {

class OutsideReportsTest : public GameTest {
protected:
    // Left empty because identity and groups have to be set before the load.
    void SetUp() override {}
};

TEST_F(OutsideReportsTest, EventsWaitForASilentIdentityAndNobodySeesTheDevicesId) {
    // The identity never answers, so events are held back at first and go out after the wait
    // without it.
    Get<LocalIdentity>().Identifier.AtOnce.reset();
    Game.Load();
    auto& reports = Get<RecordedReports>();
    EXPECT_TRUE(reports.Sent.empty());
    Game.Wait(5);
    EXPECT_EQ(EventsOf(Game, "tech_data").size(), 1u);
    EXPECT_GT(reports.Flushes, 0);
    const std::string& secret = Device::Current().Id();
    // The user id is derived from the device's id. The id itself must not appear in the log.
    EXPECT_EQ(reports.Setup(ReportChannel::Events).UserId, ToUuid(secret));
    EXPECT_FALSE(Game.HasLogged(secret));
}

TEST_F(OutsideReportsTest, ChangedAbGroupsAreReported) {
    Get<ServerProfileInfo>().AbGroups = {{"t1", "a"}, {"t2", "a"}, {"t3", "a"}};
    Game.Load();
    Game.Wait(1);
    Game.Relaunch();
    // Compared with the groups of the last launch, t1 has changed, t2 is gone and t3 is the same.
    // A change is reported as a removal and an addition, a missing group as a removal, and t3 not
    // at all.
    Get<ServerProfileInfo>().AbGroups = {{"t1", "b"}, {"t3", "a"}};
    Game.Load();
    EXPECT_EQ(EventsOf(Game, "ab_group"), (std::vector<std::string>{R"({"action":"remove","ab_group_name":"t1:a"})",
                                                                    R"({"action":"add","ab_group_name":"t1:b"})",
                                                                    R"({"action":"remove","ab_group_name":"t2:a"})"}));
    EXPECT_TRUE(Game.HasLogged("ab_group:t1:b/t3:a"));
}

TEST_F(OutsideReportsTest, OnlineOnlyWhileTheHostAnswers) {
    Content.Write("settings/SdkSettings.xml", R"(<SdkSettings OnlineCheckUrl="http://host.test"/>)");
    Game.Restart();
    auto& network = Get<LocalNetwork>();
    network.Pretended = Reachability::Mobile;
    network.Response.AtOnce = HttpResponse{200, ""};
    // A mobile connection alone is not enough: the host has not been asked yet. Losing the
    // connection, in contrast, counts at once, without waiting for the next check.
    EXPECT_FALSE(Get<IOnlineStatus>().IsOnline());
    Game.Wait(15);
    EXPECT_TRUE(Get<IOnlineStatus>().IsOnline());
    network.Pretended = Reachability::None;
    EXPECT_FALSE(Get<IOnlineStatus>().IsOnline());
}

TEST_F(OutsideReportsTest, ALongFrameReportsEachPeriodOfANamedScreen) {
    Game.Load();
    auto& tech = Get<TechDataService>();
    tech.EnterScene("island");
    // One frame of 11 seconds spans two reporting periods. Both are reported, and the second has
    // no frame of its own, so its rate is 0.
    tech.DoUpdate(11);
    std::vector<std::string> reports = EventsOf(Game, "scene_performance");
    ASSERT_EQ(reports.size(), 2u);
    EXPECT_EQ(Json::Parse(reports[1]).At("frame_rate").AsDouble(), 0);
}

TEST(GlobalParameters, DescribeThePlayerInEveryEvent) {
    TemporaryFolder data;
    GameRun run({.DataFolder = data.Path(), .KeepsGlobalParameters = true});
    run.Load();
    run.Get<IAnalyticsService>().SendEvent("probe", {}, false);
    const Json event = Json::Parse(EventsOf(run, "probe").at(0));
    for (auto [key, value] : {std::pair{"days", "0"},
                              {"payer", "false"},
                              {"server_id", R"("unknown")"},
                              {"energy_balance", "40"},
                              {"global_level", "1"},
                              {"zoo_level", "0"},
                              {"max_energy", "40"},
                              {"territory_number", "1"},
                              {"ab_group", R"("")"},
                              {"current_location", R"("MainLevel")"}}) {
        // Values are compared as JSON text, so strings carry their quotes and numbers do not.
        EXPECT_EQ(event.At(key).ToText(), value) << key;
    }
    // The 35 characters include the two quotes, which leaves 33 for the timestamp.
    EXPECT_EQ(Json::Parse(run.Get<StaticStorage>().Events().back()).At("timestamp").ToText().size(), 35u);
    EXPECT_EQ(run.Errors, std::vector<std::string>());
}

TEST(StaticStorage, DropsTheOldestWhenItIsFull) {
    SdkSettings settings;
    settings.capacity = 2;
    StaticStorage storage(settings);
    for (const char* event : {"a", "b", "c"}) storage.AddEvent(event);
    EXPECT_EQ(storage.Events(), (std::deque<std::string>{"b", "c"}));
}

TEST_F(OutsideReportsTest, TheFpsCounterFindsMedianAndSpikes) {
    FpsCounter counter;
    auto frames = [&](int count, float rate) {
        while (count-- > 0) counter.AddFrame(1 / (rate + 0.5f));
    };
    frames(500, 60);
    // After 500 frames there is no median yet, and the counter answers 0.
    EXPECT_EQ(counter.MedianFps(), 0);
    frames(1, 24);
    frames(10, 60);
    frames(1, 25);
    frames(513, 60);
    EXPECT_EQ(counter.MedianFps(), 60);
    // Of the two slow frames, at 24.5 and 25.5 per second, one counts as a spike.
    EXPECT_EQ(counter.SpikesCount(), 1);
    frames(1024, 100'000);
    // The average stops at the largest signed 16-bit number instead of overflowing.
    EXPECT_EQ(counter.AverageFps(), 32767);
}

}  // namespace
