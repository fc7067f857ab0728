/*
 * Checks with real files in a temporary folder that stored data stays whole through kills and
 * faults. The kill test lets a child process replace files without end, cuts it off, and then
 * judges what is left from this process. The other folder tests set up their fault by hand, such
 * as a directory under a file's name. Preferences are written through one object and read through
 * a second, so the values must have gone through the folder.
 */
#include "engine/files/data_folder.h"

#include <gtest/gtest.h>

#include "engine/files/folder_lock.h"
#include "engine/files/preferences.h"
#include "support/killed_process.h"
#include "support/recorded_log.h"
#include "support/temporary_folder.h"

using namespace engine;

TEST(DataFolder, AKilledProcessLeavesAllFilesOldOrAllNew) {
    TemporaryFolder place;
    // Letter and length both follow from round % 7: round 9 gives 22,000 times 'c'. A file cut
    // short or mixed from two rounds therefore matches no round.
    auto contentOf = [](int round) {
        return std::string(20'000 + round % 7 * 1000, static_cast<char>('a' + round % 7));
    };
    auto replace = [&](DataFolder& folder, int round) {
        std::string content = contentOf(round);
        folder.ReplaceTogether(std::vector<DataFolder::File>{{"one", content}, {"two", content}, {"three", content}});
        folder.Replace("alone", content);
    };
    DataFolder first(place.Path());
    replace(first, 0);

    std::set<char> seen;
    for (int kill = 0; kill < 300; ++kill) {
        // Some processes run much longer, so that even a slow machine writes something.
        RunUntilKilled(kill % 30 == 29 ? 100'000 : kill * 7 % 1500, [&] {
            DataFolder folder(place.Path());
            // The loop has no end of its own, only the kill stops it. Starting at the number of
            // the kill varies which letter comes first.
            for (int round = kill;; ++round) replace(folder, round);
        });
        DataFolder folder(place.Path());
        std::string one = folder.Read("one").value(), alone = folder.Read("alone").value();
        // The first letter tells the round, so the whole expected text can be rebuilt from it.
        // "alone" is checked against its own letter because a kill between the two calls leaves it
        // a round behind.
        ASSERT_TRUE(one == contentOf(one.at(0) - 'a') && alone == contentOf(alone.at(0) - 'a')) << "kill " << kill;
        ASSERT_TRUE(folder.Read("two") == one && folder.Read("three") == one) << "kill " << kill;
        seen.insert(one[0]);
    }
    // Round 0 stored 'a' before the first kill, so a single letter would mean that no later round
    // was ever found.
    EXPECT_GT(seen.size(), 1u) << "the process never got to write";
}

TEST(DataFolder, MissingAndUnreadableAreDifferentAnswers) {
    TemporaryFolder place;
    DataFolder folder(place.Path());
    std::filesystem::create_directory(place.Path() / "unreadable");
    EXPECT_EQ(folder.Read("missing"), std::nullopt);
    EXPECT_THROW(folder.Read("unreadable"), FileError);
    EXPECT_THROW(folder.Read("../outside"), std::invalid_argument);
}

TEST(DataFolder, AFailedReplacementChangesNothing) {
    TemporaryFolder place;
    DataFolder folder(place.Path());
    folder.Replace("one", "old");
    // A directory in the place of the second file's staged copy makes the replacement fail when
    // "one" is already part of it.
    std::filesystem::create_directory(StagedFileOf(place.Path() / "two"));
    EXPECT_THROW(folder.ReplaceTogether(std::vector<DataFolder::File>{{"one", "new"}, {"two", "new"}}), FileError);
    // A newly opened folder must not carry out the failed replacement later either.
    EXPECT_EQ(DataFolder(place.Path()).Read("one"), "old");
    EXPECT_EQ(folder.Search("o?e"), std::vector<std::string>{"one"});
}

TEST(DataFolder, ADamagedJournalIsNamed) {
    TemporaryFolder place;
    place.Write("replacing.txt", std::string(8, '\0'));
    try {
        DataFolder folder(place.Path());
        ADD_FAILURE() << "it went on";
    } catch (const std::exception& failure) {
        EXPECT_TRUE(std::string(failure.what()).starts_with((place.Path() / "replacing.txt").string()));
    }
}

TEST(FolderLock, LetsInOneRunAtATime) {
    TemporaryFolder place;
    // The optional lets the test release the lock at a chosen moment, while the folder stays.
    std::optional<FolderLock> first(place.Path() / "new");
    EXPECT_THROW(FolderLock(place.Path() / "new"), std::runtime_error);
    first.reset();
    EXPECT_NO_THROW(FolderLock(place.Path() / "new"));
}

TEST(Preferences, AreOnTheDiskWhenTheCallReturns) {
    TemporaryFolder place;
    DataFolder folder(place.Path());
    Preferences written(folder);
    written.SetText("language", "DE");
    written.SetInteger("starts", 3);
    written.SetInteger("gone", 1);
    written.Delete("gone");

    Preferences read(folder);
    EXPECT_EQ(read.GetText("language"), "DE");
    EXPECT_EQ(read.GetInteger("starts"), 3);
    // "language" holds text, so asking for an integer gives the fallback.
    EXPECT_EQ(read.GetInteger("language", -1), -1);
    EXPECT_FALSE(read.Has("gone"));
}

TEST(Preferences, ADamagedFileIsKept) {
    RecordedLog log;
    TemporaryFolder place;
    place.Write("preferences.json", "{\"language\":");
    DataFolder folder(place.Path());
    Preferences(folder).SetInteger("starts", 1);
    EXPECT_EQ(folder.Read("preferences.damaged.json"), "{\"language\":");
    EXPECT_NE(log.Take().find("damaged"), std::string::npos);
}
