#include "startup/network/initialization_service.h"

#include "framework/assets/i_assets_factory.h"
#include "net/i_player_profile_service.h"
#include "startup/application_entry_analytics.h"
#include "startup/network/data_download_settings.h"
#include "startup/network/player_data_download_service.h"
#include "support/game_fixture.h"
#include "support/server/connection_exception.h"

namespace game {
namespace {

using engine::DoneTask;
using engine::Task;

struct ScriptedServer : NoMetaServer, NoPlayerProfile {
    void OpenChannel() override { Calls += "open "; }
    bool IsChannelOpen() const override { return true; }
    Task<bool> TryLogIn() override { return DoneTask(IsReachable); }
    Task<ValidationResult> CheckVersion() override { return Calls += "version ", DoneTask(Version); }
    Task<ConfigRecords> Get(IConfigContent& shipped, std::vector<std::string>) override {
        if (!IsReachable) throw ConnectionException();
        return Calls += "configs ", shipped.GetContent();
    }
    Task<ConfigRecords> GetCached(IConfigContent& shipped) override { return Calls += "cached ", shipped.GetContent(); }
    Task<bool> LoadPlayerProfile() override {
        if (IsProfileBroken) throw std::runtime_error("broken profile");
        return Calls += "profile ", DoneTask(true);
    }
    Task<> TryPreloadSave() override { return Calls += "preload ", DoneTask(); }
    Task<> ChooseLocalOrServerSave() override { return Calls += "choose ", DoneTask(); }

    bool IsReachable = true;
    bool IsProfileBroken = false;
    ValidationResult Version = ValidationResult::Ok;
    std::string Calls;
};

class StartFlow : public GameTest {
protected:
    StartFlow() {
        Download.PlayerMustChoose.Add([this] { ++Questions; });
    }
    Task<InitializationResult> Start() {
        Task<InitializationResult> outcome = Flow.Initialize();
        Game.Frames(3);
        return outcome;
    }

    ScriptedServer Server;
    DataDownloadSettings Settings{.DownloadConfigsOnMapLoading = true};
    ServerProfileInfo Profile{.ProfileId = "p1"};
    PlayerDataDownloadService Download{Settings, Get<IAssetsFactory>(), Server, Profile, Server};
    InitializationService Flow{Server, Server, Server, Download, Server, Server, Get<ApplicationEntryAnalytics>()};
    int Questions = 0;
};

TEST_F(StartFlow, OnlineItDownloadsAndChoosesASave) {
    EXPECT_TRUE(Start().Result().LogInSuccess);
    EXPECT_EQ(Server.Calls, "open version configs profile preload choose ");
    EXPECT_EQ(Download.PlayerID(), "p1");
}

TEST_F(StartFlow, OfflineItGoesOnWithWhatTheDeviceHas) {
    Server.IsReachable = false;
    EXPECT_FALSE(Start().Result().LogInSuccess);
    EXPECT_EQ(Server.Calls, "open cached preload ");
    EXPECT_EQ(Download.PlayerID(), "no_connection");
    EXPECT_FALSE(Download.Configs().empty());
}

TEST_F(StartFlow, AnOutdatedClientDownloadsNothing) {
    Server.Version = ValidationResult::Outdated;
    EXPECT_TRUE(Start().IsFinished());
    EXPECT_FALSE(Flow.IsVersionValidationPassed());
    EXPECT_EQ(Server.Calls, "open version ");
}

TEST_F(StartFlow, ItWaitsThroughRetriesUntilOneSucceeds) {
    Settings.RetryConfigDownload = true;
    Server.IsReachable = false;
    Task<InitializationResult> outcome = Start();
    Flow.TryReconnect();
    Game.Frames(3);
    EXPECT_EQ(Questions, 2);
    EXPECT_FALSE(outcome.IsFinished());

    Server.IsReachable = true;
    Flow.TryReconnect();
    Game.Frames(3);
    EXPECT_EQ(outcome.Result().ReconnectionCount, 2);
    EXPECT_EQ(Server.Calls, "open open open version configs profile preload choose ");
}

TEST_F(StartFlow, BackCancelsIt) {
    Settings.RetryConfigDownload = true;
    Server.IsReachable = false;
    Task<InitializationResult> outcome = Start();
    Flow.CancelDownload();
    EXPECT_THROW(outcome.Result(), engine::TaskCancelled);
    EXPECT_EQ(Server.Calls, "open ");
}

TEST_F(StartFlow, AFailingStepFailsItRatherThanHang) {
    Server.IsProfileBroken = true;
    Task<InitializationResult> outcome = Start();
    ASSERT_TRUE(outcome.IsFinished());
    EXPECT_THROW(outcome.Result(), std::runtime_error);
}

}  // namespace
}  // namespace game
