#include "engine/device/device.h"
#include "engine/files/data_folder.h"
#include "migrations/migrations_info_provider.h"
#include "net/facades/flow_profile_service.h"
#include "net/online_fixture.h"
#include "startup/network/save_versioning_service.h"

namespace game {
namespace {

using namespace engine;

class Backup : public OnlineTest {
protected:
    void BackUpAGame() {
        Server.Start();
        Game.Load();
        Play(kHere);
        ASSERT_TRUE(Upload().IsSuccess);
    }
    static std::string WithVersion(std::string save, int version) {
        Json sections = Json::Parse(save);
        sections["SaveMeta"] = Format("{{\"SaveVersion\":{0}}}", version);
        return sections.ToText();
    }
    std::optional<int> LocalVersion() { return SaveVersioningService::GetVersion(LocalSave()); }
    std::string Replaced(int number) {
        return ReadFile(StoredFile(Format("local_player_save_replaced_{0}", number))).value_or("none");
    }
};

TEST_F(Backup, PlayIsUploadedByItselfAndComesBackWhenTheSaveIsLost) {
    Server.Start();
    Game.Load();
    EXPECT_EQ(Server.Calls(), "CreateProfile CheckVersion GetBinConfig GetProfileData GetSave");
    Game.Wait(61);
    Play(kHere);
    RunUntil([&] { return Contains(ServerSave(), "Soft_4"); });
    auto board = [this] {
        Json entities = StateOf(Game).At("entities");
        std::ranges::sort(entities.AsList(), {}, &Json::ToText);
        return entities.ToText();
    };
    Json island = StateOf(Game);
    std::string played = board();

    for (bool preloads : {true, false}) {
        LoseTheSave();
        Server.Start();
        Game.Relaunch();
        Get<DataDownloadSettings>().TryPreloadSave = preloads;
        Game.Load();
        for (auto part : {"wallet", "areas"}) EXPECT_EQ(StateOf(Game).At(part).ToText(), island.At(part).ToText());
        EXPECT_EQ(board(), played);
        EXPECT_TRUE(HasPlayed(kHere));
        EXPECT_FALSE(exists(StoredFile(kBackupDataKey))) << "it has gone through migrations";
    }
    EXPECT_EQ(Game.Errors, std::vector<std::string>());
}

TEST_F(Backup, TheStartingSaveIsOfTheNewestFormatAndLosesToAnyBackup) {
    EXPECT_EQ(ParseNumber<int>(ReadFile("content/streaming/Profile.json").value()),
              Get<MigrationsInfoProvider>().NewestVersion());
    EXPECT_EQ(SaveVersioningService::GetVersion(ReadFile("content/streaming/Save.json").value()), -1);
}

TEST_F(Backup, TheGreaterVersionWinsAndTheLoserIsKept) {
    BackUpAGame();
    std::string backup = ServerSave();
    Play(kThere);
    Game.Quit();
    std::string local = LocalSave();

    struct Case {
        std::string Local, Server;
        bool ServerWins;
        std::string Logged;
    } cases[] = {
        {local, backup, false, "[INIT] Server version: 0. Local: 0"},
        {WithVersion(local, 2), WithVersion(backup, 5), true, "[INIT] Using remote save, new version: 6"},
        {WithVersion(local, 6), WithVersion(backup, 5), false, "[INIT] Using local save"},
        {local.substr(0, 100), backup, true, "[INIT] Server version: 0. Local: -1"},
        {local, "[1]", false, "[INIT] Remote save unreadable"},
        {local, "{}", false, "[INIT] Remote save empty"},
    };
    int replaced = 0;
    for (const Case& given : cases) {
        SCOPED_TRACE(given.Logged);
        ReplaceFile(StoredFile(kLocalSaveDataKey), given.Local);
        ReplaceFile(Server.ProfileFile("save.json"), given.Server);
        Game.Log.clear();
        Game.Restart();
        EXPECT_TRUE(HasPlayed(kHere));
        EXPECT_EQ(HasPlayed(kThere), !given.ServerWins);
        EXPECT_TRUE(Game.HasLogged(given.Logged));
        replaced += given.ServerWins;
        EXPECT_EQ(Replaced(replaced + 1), "none");
        EXPECT_TRUE(!given.ServerWins || Replaced(replaced) == given.Local);
        Game.Quit();
    }
}

// When this game can't load a newer save on the server, neither of the two saves may get lost.
TEST_F(Backup, AServersSaveThatDoesNotLoadLeavesThePlayerHisOwn) {
    BackUpAGame();
    const Json sound = Json::Parse(WithVersion(ServerSave(), 5));
    Play(kThere);
    Game.Quit();
    auto with = [&sound](const char* section, std::string text) {
        Json save = sound;
        save[section] = std::move(text);
        return save.ToText();
    };
    std::string board = sound.At("GameStates").AsText();
    struct Case {
        std::string Server;
        bool IsTried;
    } cases[] = {
        {with("GameStates", board.replace(board.find("berry_1"), 7, "berry_0")), true},
        {with("Quests", "[1"), true},
        {with("Format", "99"), true},  // a later version of the game has uploaded it
        {R"({"SaveMeta":"{\"SaveVersion\":5}"})", false},
    };
    for (const Case& given : cases) {
        SCOPED_TRACE(given.Server.substr(0, 200));
        const std::string local = LocalSave();
        ReplaceFile(Server.ProfileFile("save.json"), given.Server);
        Game.Relaunch();
        if (given.IsTried) {
            RunUntil([] { return Device::Current().CurrentWish() == Device::Wish::Restart; });
            Game.Quit();
            EXPECT_EQ(LocalSave(), local);
            Game.Relaunch();
        }
        Game.Load();
        EXPECT_TRUE(HasPlayed(kThere));
        EXPECT_TRUE(Game.HasLogged("[INIT] Remote save incomplete") || given.IsTried);
        Game.Wait(1);
        EXPECT_EQ(Player.Reads("The server has a newer saved game"), given.IsTried);
        EXPECT_EQ(Upload().Error, given.IsTried ? "Offline" : "");
        EXPECT_EQ(ServerSave() == given.Server, given.IsTried);
        EXPECT_EQ(Replaced(1), "none");
        Game.Quit();
    }

    ReplaceFile(Server.ProfileFile("save.json"), sound.ToText());
    Game.Restart();
    EXPECT_FALSE(HasPlayed(kThere));
    EXPECT_TRUE(Contains(Replaced(1), "Soft_4"));
}

TEST_F(Backup, AGameBegunWithoutAnAnswerNeverOverwritesIt) {
    BackUpAGame();
    std::string backup = ServerSave();
    // With the second fault, the channel stays open, so only the missing answer prevents the upload.
    for (std::string fault : {"* fail 14", "GetSave fail 13"}) {
        LoseTheSave();
        Server.Start({fault});
        Game.Restart();
        Play(kThere);
        EXPECT_EQ(Upload().Error, "Offline");
        EXPECT_EQ(LocalVersion(), -1);
        EXPECT_EQ(ServerSave(), backup);

        Server.Start();
        Game.Restart();
        EXPECT_TRUE(HasPlayed(kHere));
        EXPECT_FALSE(HasPlayed(kThere));
    }
}

TEST_F(Backup, AnUploadThatTimedOutButWasStoredDoesNotUndoLaterPlay) {
    Game.Load();
    Play(kHere);
    ASSERT_EQ(LocalVersion(), -1);

    Server.Start({"SetSave late 60000"});
    Game.Restart();
    EXPECT_EQ(LocalVersion(), 0);
    Get<GrpcSettings>().timeoutMs = 1000;
    EXPECT_FALSE(Upload().IsSuccess);
    RunUntil([&] { return ServerSave() != "none"; });
    Play(kThere);
    EXPECT_EQ(Upload().Error, "Offline");

    Game.Restart();
    EXPECT_TRUE(HasPlayed(kThere));
}

// When the game goes back to the save from before the wrong date, that save was never compared with the server's.
TEST_F(Backup, OfAWrongDateDoesNotComeBack) {
    auto restartAfter = [this](int days) {
        Game.Quit();
        Game.Clock.Move(TimeSpan::FromDays(days));
        Game.Restart();
    };
    Game.Load();
    Play(kHere);
    restartAfter(60);
    Server.Start();
    restartAfter(0);
    Play(kThere);
    EXPECT_TRUE(Upload().IsSuccess);
    restartAfter(-60);
    restartAfter(0);
    EXPECT_TRUE(HasPlayed(kHere));
    EXPECT_FALSE(HasPlayed(kThere));
}

TEST_F(Backup, UploadsKeepTheirDistance) {
    BackUpAGame();
    auto& profile = Get<IPlayerProfileService>();
    Get<DataDownloadSettings>().SaveCooldown = 30;
    Game.Wait(29);
    EXPECT_EQ(profile.SavePlayerProfile().Result().Error, "Cooldown");
    Game.Wait(2);
    EXPECT_TRUE(Ended(profile.SavePlayerProfile()).Result().IsSuccess);
}

TEST_F(Backup, OnlyWhatCanComeBackIsUploaded) {
    BackUpAGame();
    auto& server = Service<IFlowProfileService>();
    std::string largest(FlowProfileService::kLargestSave, 'x');
    EXPECT_TRUE(Ended(server.SetSave(largest, 0)).Result());
    EXPECT_FALSE(server.SetSave(largest + "x", 0).Result());
    EXPECT_FALSE(server.SetSave("{\"\xFF\"}", 0).Result());
    EXPECT_EQ(Game.Errors.size(), 2u);
    EXPECT_EQ(Ended(server.GetSave()).Result().size(), largest.size());
}

}  // namespace
}  // namespace game
