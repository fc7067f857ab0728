/*
 * Checks the services that a game gets from its machine: identity and locale, opening links, the
 * clock, ads and network requests. The first tests use temporary folders and a replaced search
 * path in place of the user's own. Those on the engine fixture advance the frame loop themselves,
 * so delays pass in game time. There the local ad and network services answer as the test tells
 * them, either at once or when Give is called.
 */
#include "engine/device/device.h"

#include "engine/device/ads.h"
#include "engine/device/network.h"
#include "engine/device/shell.h"
#include "engine/files/data_folder.h"
#include "engine/tasks/first_of.h"
#include "engine/time/world_clock.h"
#include "support/engine_fixture.h"

using namespace engine;

TEST(Device, KeepsItsIdAndReadsTheLocale) {
    TemporaryFolder place;
    DataFolder folder(place.Path());
    std::string id = Device(folder, "").Id();
    // A second device over the same folder has to read the id that the first one stored.
    EXPECT_EQ(Device(folder, "").Id(), id);

    // The encoding and the "@" suffix fall away and the underscore becomes a hyphen. "C" counts as
    // American English, and an unfamiliar code keeps its culture but has an unknown language.
    const char* cases[][3] = {{"de_DE.UTF-8", "de-DE", "German"},
                              {"pt", "pt", "Portuguese"},
                              {"C.UTF-8", "en-US", "English"},
                              {"xx_YY@euro", "xx-YY", "Unknown"}};
    for (auto [locale, culture, language] : cases) {
        Device device(folder, locale);
        EXPECT_EQ(device.Culture(), culture);
        EXPECT_EQ(device.Language(), language);
    }
}

TEST(Device, KeepsItsIdApartFromTheSaveAndFromOtherUsers) {
    namespace fs = std::filesystem;
    TemporaryFolder place;
    fs::path data = place.Path() / "data", state = place.Path() / "state";
    DataFolder folder(data);
    std::string id = Device(folder, "").Id();
    // Given a state folder, the device takes over the id kept in the data folder and moves it: the
    // data folder ends up empty, and the new file is open to its owner alone.
    EXPECT_EQ(Device(folder, "", state).Id(), id);
    EXPECT_TRUE(fs::is_empty(data));
    EXPECT_EQ(fs::status(state / "device_id.txt").permissions(), fs::perms::owner_read | fs::perms::owner_write);

    // With the old folder gone, the same id can come only from the state folder.
    fs::remove_all(data);
    DataFolder again(data);
    EXPECT_EQ(Device(again, "", state).Id(), id);
}

TEST(DesktopShell, KnowsWhetherAProgramHasTakenTheLink) {
    TemporaryFolder programs;
    const std::string path = std::getenv("PATH");
    // Leaves the temporary folder as the sole place to look for programs, which is why the script
    // below names sleep by its full path. The path belongs to the whole process, so it is put back
    // at the end.
    setenv("PATH", programs.Path().c_str(), true);
    DesktopShell shell;
    EXPECT_FALSE(shell.OpenLink("https://example.org")) << "there is no xdg-open";
    for (auto [script, opens] : {std::pair{"exit 0", true}, {"exit 3", false}, {"exec /bin/sleep 1", true}}) {
        programs.Write("xdg-open", std::string("#!/bin/sh\n") + script);
        std::filesystem::permissions(programs.Path() / "xdg-open", std::filesystem::perms::owner_all);
        EXPECT_EQ(shell.OpenLink("https://example.org"), opens) << script;
    }
    setenv("PATH", path.c_str(), true);
}

using DeviceServices = EngineTest;

TEST_F(DeviceServices, ASetClockFollowsTheFrames) {
    SetClock clock(DateTime::FromDate(2026, 1, 1));
    Loop.RunFor(2, 0.25f);
    clock.Move(TimeSpan::FromHours(-1));
    // Two seconds of frames less one hour, counted from midnight, give 23:00:02 on the day before.
    EXPECT_EQ(UtcNow(), DateTime::FromDate(2025, 12, 31, 23, 0, 2));
}

TEST_F(DeviceServices, AnAdTellsOfEachStepAndMayBeMissingOrAnswerLate) {
    auto& ads = Engine.Project().Resolve<LocalAdNetwork>();
    std::string heard;
    // The listener accepts arguments of any kind, so one helper fits notices with different
    // signatures.
    auto note = [&heard](const char* notice) { return [&heard, notice](auto&&...) { heard += notice; }; };
    AdNotices& notices = ads.Notices(AdKind::Rewarded);
    ads.Initialized.Add(note("initialized "));
    notices.Loaded.Add(note("loaded "));
    notices.LoadFailed.Add(note("none "));
    notices.Displayed.Add(note("displayed "));
    notices.DisplayFailed.Add(note("failed "));
    notices.RevenuePaid.Add(note("paid "));
    notices.Clicked.Add(note("clicked "));
    notices.RewardReceived.Add(note("reward "));
    notices.Hidden.Add(note("hidden "));
    auto loadAndShow = [&] {
        ads.Load(AdKind::Rewarded, "unit");
        Loop.RunFor(0.1f);
        ads.Show(AdKind::Rewarded, "unit");
        // Showing uses an ad up, so another has to be loaded before the next show.
        EXPECT_FALSE(ads.IsLoaded(AdKind::Rewarded, "unit"));
        Loop.RunFor(0.1f);
        return std::exchange(heard, {});
    };

    ads.Start();
    EXPECT_EQ(heard, "");
    EXPECT_EQ(loadAndShow(), "initialized none failed ");
    ads.HasAds = true;
    EXPECT_EQ(loadAndShow(), "loaded displayed paid reward hidden ");
    // Without an immediate outcome the ad stays open after it is paid for, until Give ends it with
    // a click; no reward follows then.
    ads.Outcome.AtOnce.reset();
    EXPECT_EQ(loadAndShow(), "loaded displayed paid ");
    ads.Outcome.Give(AdOutcome::Clicked);
    EXPECT_EQ(heard, "clicked hidden ");
}

TEST_F(DeviceServices, ARequestEndsAtItsTimeLimit) {
    auto& network = Engine.Project().Resolve<LocalNetwork>();
    network.Response.AtOnce.reset();
    Task<HttpResponse> hasty = network.Get("http://localhost/a", 1), patient = network.Get("http://localhost/b", 5);
    // Two seconds exceed the first request's limit of one but not the second's of five, so the
    // late response reaches just the patient one and the hasty one ends with status 0.
    Loop.RunFor(2);
    network.Response.Give({200, "ok"});
    EXPECT_EQ(hasty.Result().Status, 0);
    EXPECT_EQ(patient.Result().Body, "ok");
}

TEST(FirstOf, TheListedOrderBreaksTies) {
    TaskSource<> never;
    // The second and third tasks are both done; the earlier one wins, with index 1 counted from
    // zero.
    EXPECT_EQ(FirstOf(never.Task(), DoneTask(1), DoneTask()).Result(), 1u);
}
