#include "save/store/local_data_saver.h"

#include <gtest/gtest.h>

#include <random>

#include "engine/files/preferences.h"
#include "engine/records/data_error.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "save/store/preference_data_storage.h"
#include "save/store/save_text.h"
#include "save/wallet/inventory.h"
#include "support/killed_process.h"
#include "support/save_store_rig.h"
#include "support/temporary_folder.h"

using namespace engine;
using namespace game;

namespace {

// Appends its ToVersion to the section "Steps".
struct MarkingStep : IMigrationStrategy {
    explicit MarkingStep(int from, bool fails = false) : From(from), Fails(fails) {}
    int FromVersion() const override { return From; }
    int ToVersion() const override { return From + 1; }
    std::string Migrate(std::string_view save) override {
        if (Fails) throw DataError("", "malformed");
        SaveSections sections = ReadSaveText(save);
        sections["Steps"] += std::to_string(ToVersion()) + ";";
        return WriteSaveText(sections);
    }

    int From;
    bool Fails;
};

void AddStep(SaveStoreRig& rig, int from, bool fails = false) {
    rig.Services.BindInstance<IMigrationStrategy>(std::make_unique<MarkingStep>(from, fails));
}

class SaveStoreTest : public testing::Test {
protected:
    SaveStoreTest() { Rig.Add(Player); }
    void Store(std::string_view save, std::string_view version) {
        Rig.Folder.Replace(Rig.kSaveFile, save);
        Rig.Folder.Replace(Rig.kVersionFile, version);
    }

    TemporaryFolder Folder;
    TextSection Player{"Player", R"({"A":"b"})"};
    SaveStoreRig Rig{Folder.Path()};
};

}  // namespace

TEST_F(SaveStoreTest, ANewPlayerHasNoSaveAndThenWritesTextAndVersion) {
    EXPECT_THROW(Rig.Load(), SaveNotExistException);
    EXPECT_FALSE(Rig.Repository().IsDataFetched());
    Rig.Repository().UpdateProfileVersion(48);
    Rig.Save();
    EXPECT_EQ(Rig.Folder.Read("save_data_local_player_save.json"), R"({"Player":"{\"A\":\"b\"}","Format":"48"})");
    EXPECT_EQ(Rig.Folder.Read("save_data_local_player_profile_version.json"), "48");
    EXPECT_FALSE(Rig.Folder.Has(Rig.kBackupFile));
}

TEST_F(SaveStoreTest, SkipsUnknownSectionsAndLeavesOtherProvidersAlone) {
    TextSection shop("Shop", "untouched");
    Rig.Add(shop);
    std::string save = R"({ "Gone": "1", "Player": "null" })";
    Store(save, "48");
    Rig.Load();
    EXPECT_EQ(Player.Text, "null");
    EXPECT_EQ(shop.Text, "untouched");
    EXPECT_EQ(Rig.Folder.Read(Rig.kSaveFile), save);
}

TEST_F(SaveStoreTest, TwoProvidersOfOneKeyFailTheSave) {
    TextSection twin("Player");
    Rig.Add(twin);
    Store("{}", "48");
    Rig.Load();
    EXPECT_THROW(Rig.Save(), std::invalid_argument);
    EXPECT_EQ(Rig.Folder.Read(Rig.kSaveFile), "{}");
}

TEST_F(SaveStoreTest, MigratesFromTheStoredVersionAndKeepsOlderBackups) {
    for (int from : {47, 44, 45, 46}) AddStep(Rig, from);
    Store("{}", "45");
    Rig.Folder.Replace(Rig.kBackupFile, R"([{"ProfileVersion":3,"Data":"old"},{"ProfileVersion":46,"Data":"stale"}])");
    Rig.Load();

    SaveStoreRig next(Folder.Path());
    next.Load();
    EXPECT_EQ(next.Repository().ProfileVersion(), 48);
    EXPECT_EQ(next.Repository().Data(), R"({"Steps":"46;47;48;","Format":"48"})");
    const auto& backups = next.Repository().Backups();
    EXPECT_EQ(backups.size(), 4u);
    EXPECT_EQ(backups.at(3).Data, "old");
    EXPECT_EQ(backups.at(46).Data, R"({"Steps":"46;","Format":"46"})");
}

TEST_F(SaveStoreTest, AFailingStepCommitsNothing) {
    AddStep(Rig, 0);
    AddStep(Rig, 1, true);
    Rig.Folder.Replace(Rig.kSaveFile, "{}");
    EXPECT_THROW(Rig.Load(), DataError);
    EXPECT_THROW(Rig.Save(), std::logic_error);
    EXPECT_EQ(Rig.Folder.Read(Rig.kSaveFile), "{}");
    EXPECT_EQ(Rig.Folder.Search("*").size(), 2u);  // and its copy as it was found
}

// Tests what will happen with the next format: there are saves with a version in their text and older ones without.
struct FoundSave {
    std::string_view Text;
    std::string_view Version;  // the version that is stored beside it
    std::string_view Steps;    // the migration steps that it has gone through
};

const FoundSave kFoundSaves[] = {
    {R"({"Player":"1"})", "48", "49;"},
    {R"({"Player":"1","Format":"48"})", "48", "49;"},
    {R"({"Player":"1","Format":"49"})", "49", ""},
    // A copy that the player has put back.
    {R"({"Player":"1"})", "49", "49;"},
    {R"({"Player":"1","Format":"47"})", "49", "48;49;"},
    // The version was lost or cut short.
    {R"({"Player":"1","Format":"49"})", "4", ""},
    {R"({"Player":"1","Format":"48"})", "", "49;"},
};

TEST(SaveStore, TheNextFormatMigratesEachSaveOnceAlsoWhenTheStartFailsThen) {
    for (const FoundSave& found : kFoundSaves) {
        SCOPED_TRACE(Format("{0} {1}", found.Text, found.Version));
        TemporaryFolder folder;
        for (int start = 0; start < 3; ++start) {
            SaveStoreRig rig(folder.Path());
            TextSection player("Player"), steps("Steps", "");
            rig.Add(player);
            rig.Add(steps);
            for (int from = 0; from < 49; ++from) AddStep(rig, from);
            if (start == 0) {
                rig.Folder.Replace(rig.kSaveFile, found.Text);
                if (!found.Version.empty()) rig.Folder.Replace(rig.kVersionFile, found.Version);
            }
            rig.Load();
            EXPECT_EQ(steps.Text, found.Steps);
            if (start == 0) {
                EXPECT_FALSE(rig.Services.Resolve<LocalDataSaver>().TryTakeForNewer());
            }
            if (start == 1) rig.Save();
        }
    }
}

TEST(SaveStore, TheServersSaveIsMigratedToTheNextFormatOnANewDeviceToo) {
    TemporaryFolder folder;
    SaveStoreRig rig(folder.Path());
    TextSection steps("Steps", "");
    rig.Add(steps);
    AddStep(rig, 48);
    rig.Repository().Try({.Data = R"({"Player":"1"})", .NewestVersion = 49});
    rig.Load();
    EXPECT_EQ(steps.Text, "49;");
}

TEST_F(SaveStoreTest, AVersionThatIsNoNumberFailsTheLoad) {
    Store("{}", "12a");
    try {
        Rig.Load();
        FAIL();
    } catch (const DataError& error) {
        EXPECT_STREQ(error.what(), "Data Format Of Profile Version Is Incorrect");
    }
}

TEST(SaveStore, AFileThatCannotBeReadIsNotAMissingSave) {
    for (const std::string& file : {SaveStoreRig::kSaveFile, SaveStoreRig::kVersionFile, SaveStoreRig::kBackupFile}) {
        TemporaryFolder folder;
        std::filesystem::create_directory(folder.Path() / file);
        EXPECT_THROW(SaveStoreRig(folder.Path()).Load(), FileError) << file;
    }
}

TEST_F(SaveStoreTest, ASaveThatWasNeverLoadedIsNotWrittenOver) {
    Store("{}", "48");
    EXPECT_THROW(Rig.Save(), std::logic_error);
    EXPECT_EQ(Rig.Folder.Read(Rig.kSaveFile), "{}");
}

TEST_F(SaveStoreTest, WhatCouldNotBeWrittenIsWrittenByTheNextSave) {
    std::filesystem::path obstacle = StagedFileOf(Folder.Path() / Rig.kVersionFile);
    std::filesystem::create_directory(obstacle);
    Rig.Repository().UpdateProfileVersion(48);
    EXPECT_THROW(Rig.Save(), FileError);
    EXPECT_FALSE(Rig.Folder.Has(Rig.kSaveFile));
    std::filesystem::remove(obstacle);
    Rig.Save();
    EXPECT_EQ(Rig.Folder.Read(Rig.kVersionFile), "48");
}

TEST_F(SaveStoreTest, TheInventoryIsOpenOnlyInsideAScope) {
    Inventory inventory;
    Rig.Add(inventory);
    auto& locker = Rig.Services.Resolve<IDataLocker>();
    EXPECT_TRUE(inventory.IsLocked());
    {
        auto scope = locker.Unlock();
        EXPECT_FALSE(inventory.IsLocked());
    }
    EXPECT_TRUE(inventory.IsLocked());
}

TEST_F(SaveStoreTest, PreferencesCanHoldTheSaveToo) {
    {
        Preferences preferences(Rig.Folder);
        PreferenceDataStorage storage(preferences);
        LocalSaveDataRepository repository(storage);
        repository.StageProfile("{}");
        repository.UpdateProfileVersion(7);
        repository.CommitData();
    }
    Preferences preferences(Rig.Folder);
    PreferenceDataStorage storage(preferences);
    LocalSaveDataRepository repository(storage);
    repository.FetchData();
    EXPECT_EQ(repository.Data(), "{}");
    EXPECT_EQ(repository.ProfileVersion(), 7);
}

// The child process saves again and again. Every third save also raises the version and makes a backup, like a
// migration. Each save contains its version. Each finished save is noted in a file beside it.
TEST(SaveStore, AKilledProcessLeavesItsLastSaveWholeAndUnderItsVersion) {
    const std::string filling(20'000, 'x');
    std::mt19937 random(5);
    int roundsWithASave = 0;
    for (int round = 0; round < 400; ++round) {
        TemporaryFolder folder;
        // Some processes run much longer, so that even a slow machine saves something.
        RunUntilKilled(round % 30 == 29 ? 200'000 : 200 + random() % 6000, [&] {
            SaveStoreRig rig(folder.Path());
            for (int number = 0;; ++number) {
                LocalSaveDataRepository& repository = rig.Repository();
                repository.StageProfile(WriteSaveText({{"Filling", filling}, {"Number", std::to_string(number)}}));
                if (number % 3 == 0) {
                    repository.UpdateProfileVersion(number / 3 + 1);
                    repository.CreateBackup();
                }
                repository.CommitData();
                folder.Write("finished", std::to_string(number));
            }
        });

        TextSection loadedFilling("Filling");
        TextSection loadedNumber("Number");
        SaveStoreRig rig(folder.Path());
        rig.Add(loadedFilling);
        rig.Add(loadedNumber);
        int finished = std::stoi(rig.Folder.Read("finished").value_or("-1"));
        const std::string version = rig.Folder.Read(rig.kVersionFile).value_or("");
        try {
            rig.Load();
        } catch (const SaveNotExistException&) {
            ASSERT_EQ(finished, -1);
            continue;
        }
        ++roundsWithASave;
        int number = std::stoi(loadedNumber.Text);
        ASSERT_TRUE(number == finished || number == finished + 1) << number << " after " << finished;
        ASSERT_TRUE(loadedFilling.Text == filling);
        ASSERT_EQ(version, std::to_string(number / 3 + 1));
        ASSERT_EQ(std::ssize(rig.Repository().Backups()), number / 3 + 1);
    }
    EXPECT_GT(roundsWithASave, 0);
    RecordProperty("RoundsWithASave", roundsWithASave);
}
