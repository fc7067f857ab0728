#include <sys/resource.h>

#include <csignal>

#include "engine/device/device.h"
#include "engine/files/files.h"
#include "engine/json/record_json.h"
#include "map/levels/i_map_loading_queue_service.h"
#include "save/sections/map_level_data_provider.h"
#include "save/store/file_data_storage.h"
#include "save/store/save_format.h"
#include "save/store/save_keys.h"
#include "save/timers/game_clock.h"
#include "support/game_fixture.h"

namespace game {
namespace {

using namespace engine;

// While it exists, no file of this process can grow.
class FullDisk {
public:
    FullDisk() {
        getrlimit(RLIMIT_FSIZE, &_usual);
        std::signal(SIGXFSZ, SIG_IGN);
        rlimit none{0, _usual.rlim_max};
        setrlimit(RLIMIT_FSIZE, &none);
    }
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &_usual); }

private:
    rlimit _usual;
};

class StartFailures : public GameTest {
protected:
    void TearDown() override {}

    void MergeCoins() {
        Player.DragCell({7, 5}, {7, 6});
        Game.Wait(1);
    }
    std::filesystem::path FileOf(std::string_view key) const { return Data.Path() / FileDataStorage::FileNameOf(key); }
    std::filesystem::path SaveFile() const { return FileOf(kLocalSaveDataKey); }
    std::string Save() const { return ReadFile(SaveFile()).value(); }
    // Changes the save to what an earlier version of the game would have written.
    void WithoutFormat() {
        SaveSections sections = ReadSaveText(Save());
        sections.Remove(kFormatSection);
        ReplaceFile(SaveFile(), WriteSaveText(sections));
    }
    void ExpectNoStart(std::string_view advice) {
        Game.Quit();
        std::string save = Save();
        Game.Relaunch();
        Game.Wait(5);
        EXPECT_TRUE(Player.Reads("Loading failed"));
        EXPECT_TRUE(Player.Reads(advice));
        _hasNamedACopy = Player.Reads("a copy from");
        EXPECT_TRUE(Player.Sees("Quit"));
        Game.Quit();
        EXPECT_EQ(Save(), save);
    }

    bool _hasNamedACopy = false;
};

TEST_F(StartFailures, ADamagedConfigAsksForANewInstallation) {
    MergeCoins();
    Content.Write("BinConfigs/config.bin", "");
    ExpectNoStart("Please install it again");
}

TEST_F(StartFailures, ADamagedSaveIsLeftAsItIs) {
    MergeCoins();
    Game.Quit();
    std::string save = Save();
    ReplaceFile(SaveFile(), save.substr(0, save.size() / 2));
    ExpectNoStart("Your saved game can't be read");
}

TEST_F(StartFailures, TheAdviceNamesTheFileThatFailed) {
    MergeCoins();
    Game.Quit();
    std::string save = Save(), folder = " in " + Data.Path().string();

    ReplaceFile(FileOf(kBackupDataKey), "[{");
    ExpectNoStart("A backup file is damaged: save_data_local_player_backup.json" + folder);
    DeleteFile(FileOf(kBackupDataKey));

    std::filesystem::create_directory(FileOf(kBackupDataKey));  // unreadable, even for the administrator
    ExpectNoStart("can't use save_data_local_player_backup.json" + folder);
    std::filesystem::remove(FileOf(kBackupDataKey));

    ReplaceFile(SaveFile(), save.replace(save.find("berry_1"), 7, "berry_0"));
    ExpectNoStart("it lies unharmed" + folder + ", as save_data_local_player_save.json");
}

TEST_F(StartFailures, ASaveOfALaterVersionOfTheGameIsLeftToThat) {
    Game.Quit();
    ReplaceFile(SaveFile(), WithFormat(Save(), 99));
    ExpectNoStart("Install the newest version");
}

// Going back to an older copy would lose everything that was played since.
TEST_F(StartFailures, TheAdviceNamesACopyWithItsAgeWhereThatIsNewerOrTheSaveIsDamaged) {
    Game.Quit();
    const std::string save = Save();
    auto copyFrom = [&](std::string_view key, DateTime date, int hoursPlayedLess = 0) {
        SaveSections sections = ReadSaveText(save);
        auto clock = FromJson<ClockData>(sections[GameClock::kKey]);
        clock.Game = date;
        clock.Played -= TimeSpan::FromHours(hoursPlayedLess);
        sections[GameClock::kKey] = ToJson(clock);
        ReplaceFile(FileOf(key), WriteSaveText(sections));
    };
    std::string unfit = save;
    unfit.replace(unfit.find("berry_1"), 7, "berry_0");
    const std::string damaged = save.substr(0, save.size() / 2);

    copyFrom(std::string(kKeptSaveDataKey) + "2", DateTime::FromDate(2025, 11, 1, 12));
    copyFrom(std::string(kReplacedSaveDataKey) + "1", DateTime::FromDate(2025, 10, 1, 12));
    // This game was played while the date was wrong.
    copyFrom(std::string(kReplacedSaveDataKey) + "2", DateTime::FromDate(2026, 3, 1, 12), 1);
    ReplaceFile(SaveFile(), unfit);
    ExpectNoStart("it lies unharmed");
    EXPECT_FALSE(_hasNamedACopy);
    ReplaceFile(SaveFile(), damaged);
    ExpectNoStart("a copy from 1\u00a0November 2025: save_data_local_player_save_as_found_2.json");

    copyFrom(std::string(kReplacedSaveDataKey) + "10", DateTime::FromDate(2026, 2, 1, 12));
    ReplaceFile(SaveFile(), unfit);
    ExpectNoStart("a copy from 1\u00a0February: save_data_local_player_save_replaced_10.json");
}

TEST_F(StartFailures, ASaveWhoseVersionWasLostOrCutShortComesBackByItself) {
    MergeCoins();
    for (bool tellsFormat : {true, false}) {
        for (const char* version : {"4", "0", ""}) {
            Game.Quit();
            if (!tellsFormat) WithoutFormat();
            if (*version)
                ReplaceFile(FileOf(kProfileVersionDataKey), version);
            else
                DeleteFile(FileOf(kProfileVersionDataKey));
            Game.Relaunch();
            Game.Wait(5);
            const bool restarts = Device::Current().CurrentWish() == Device::Wish::Restart;
            EXPECT_EQ(restarts, !tellsFormat);
            Game.Restart();
            EXPECT_EQ(EntityIdAt(Game, {7, 6}), "Soft_2");
        }
    }
}

// The save lacks a section, like old ones.
TEST_F(StartFailures, AnOldSaveThatDoesNotLoadIsKeptAsItWasAndTheAdviceNamesIt) {
    MergeCoins();
    Game.Quit();
    WithoutFormat();
    std::string save = Save();
    const size_t section = save.find("\"Avatars\":");
    ReplaceFile(SaveFile(), save.replace(section, 9, "\"Others\""));
    ReplaceFile(FileOf(kProfileVersionDataKey), "4");
    Game.Relaunch();
    Game.Wait(5);
    ExpectNoStart(FileOf(std::string(kKeptSaveDataKey) + "1").filename().string());
}

TEST_F(StartFailures, OnAFullDiskThePlayerIsToldAndTheSaveCatchesUpLater) {
    std::string save = Save();
    bool isTold;
    {
        FullDisk full;
        MergeCoins();
        isTold = Player.Reads("The storage is full");
    }
    EXPECT_TRUE(isTold);
    EXPECT_EQ(Save(), save);

    Game.Wait(3);
    Game.Restart();
    EXPECT_EQ(EntityIdAt(Game, {7, 6}), "Soft_2");
}

TEST_F(StartFailures, OnAFullDiskATravelSaysWhyItEndsWhereItBegan) {
    {
        FullDisk full;
        Get<IMapLoadingQueueService>().Load("ZooLevel").Forget();
        Game.Wait(4);
    }
    EXPECT_TRUE(Player.Reads("We couldn't set sail"));
    EXPECT_TRUE(Player.Reads("The storage is full"));
    EXPECT_EQ(Get<MapLevelDataProvider>().Data->LevelId, "MainLevel");
}

}  // namespace
}  // namespace game
