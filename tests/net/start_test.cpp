/*
 * Starts the game against servers that refuse, stall, vanish, send damaged bytes or demand a newer
 * version, and checks that it stays playable and keeps its save. Faults are strings that begin
 * with the name of a call, or with a star, and are handed to the server when it starts. The usual
 * round is to quit, start the server with a fault, relaunch, set the timeout and only then run
 * frames. The last two tests need no server: they check the address options and a game without any
 * address.
 */
#include "engine/device/shell.h"
#include "engine/scene/scenes.h"
#include "net/calls/grpc_network_observer.h"
#include "net/log_in/server_profile_info.h"
#include "net/online_fixture.h"
#include "startup/application_entry.h"
#include "startup/network/initialization_service.h"
#include "startup/scene_names.h"
#include "ui/popups/error_network_popup_view_model.h"

namespace game {
namespace {

using namespace engine;

// The order counts: tests join the names with spaces and compare them with the calls that the
// server has received.
const std::vector<std::string> kCallsOfAStart = {"CreateProfile", "CheckVersion", "GetBinConfig", "GetProfileData",
                                                 "GetSave"};

class OnlineStart : public OnlineTest {
protected:
    // The first run has no fault and leaves a save with a coin on kHere. Each round begins and
    // ends with the coin there, so the faults can share one save.
    void ExpectPlayableDespite(const std::vector<std::string>& faults, int timeoutMs) {
        Server.Start();
        Game.Load();
        Play(kHere);
        for (const std::string& fault : faults) {
            SCOPED_TRACE(fault);
            Game.Quit();
            // Read after quitting, when the game no longer writes, so that it can be compared with
            // the file once the faulty start has reached the game scene.
            std::string save = LocalSave();
            Server.Start({fault});
            Game.Relaunch();
            // A relaunch comes with its own settings, so the timeout is set after it and before
            // the first frame.
            Get<GrpcSettings>().timeoutMs = timeoutMs;
            RunUntil([] { return Scenes::Current().Find(kGameScene) != nullptr; });
            EXPECT_EQ(LocalSave(), save);
            Game.Load();
            EXPECT_TRUE(HasPlayed(kHere));
            // Empties the target, so that the drag moves the coin to a free cell.
            RemoveEntity(Game, kThere);
            Player.DragCell(kHere, kThere);
            EXPECT_TRUE(HasPlayed(kThere));
            Player.DragCell(kThere, kHere);
            Game.Frames(2);
        }
    }
    static std::vector<std::string> AtEveryCall(const std::string& fault) {
        std::vector<std::string> faults;
        for (const std::string& call : kCallsOfAStart) faults.push_back(call + " " + fault);
        return faults;
    }
    void AwaitErrorWindow() {
        RunUntil([&] { return Player.Reads("No connection"); });
        Game.Wait(1);
    }
    bool HasLeftLoadingScreen() {
        Game.Wait(3);
        return !Scenes::Current().Find(kBootScene);
    }
};

TEST_F(OnlineStart, AServerThatRefusesStopsNothing) {
    std::vector<std::string> faults = AtEveryCall("fail 7");
    faults.insert(faults.end(), {"* fail 9 Banned", "* fail 9 nonsense", "* answer 0a05", "GetProfileData answer"});
    ExpectPlayableDespite(faults, 5000);
}

// The server answers after 60 seconds but the game waits only 300 milliseconds, so it is the
// timeout that ends each call.
TEST_F(OnlineStart, AServerThatStaysSilentStopsNothing) { ExpectPlayableDespite(AtEveryCall("delay 60000"), 300); }

TEST_F(OnlineStart, AServerThatGoesAwayStopsNothing) {
    std::vector<std::string> faults = AtEveryCall("leave");
    faults.push_back("CreateProfile exit");
    ExpectPlayableDespite(faults, 5000);
}

// Only protobuf reads these answers, and it accepts many damaged messages. Use --gtest_shuffle --gtest_repeat=9 for
// other kinds of damage.
TEST_F(OnlineStart, DamagedAnswersNeitherStopTheGameNorLoseItsSave) {
    Server.Start();
    Game.Load();
    Play(kHere);
    Upload();
    std::string save = LocalSave();
    std::vector<std::string> calls = kCallsOfAStart;
    calls.insert(calls.end(), {"SetSave", "Save", "*"});
    // There are eight calls and each takes the next seed, so repeats never share one: random seed
    // 3 gives 25 to 32, and 4 goes on with 33. Without shuffling googletest reports 0, which gives
    // 1 to 8.
    int seed = testing::UnitTest::GetInstance()->random_seed() * 8;
    for (const std::string& call : calls) {
        Game.Quit();
        std::string fault = call + " damage " + std::to_string(++seed);
        SCOPED_TRACE(fault);
        Server.Start({fault});
        // The previous round left the coin on kThere, so the first save is put back before the
        // game reads it.
        ReplaceFile(StoredFile(kLocalSaveDataKey), save);
        Game.Relaunch();
        Get<GrpcSettings>().timeoutMs = 1000;
        Game.Load();
        EXPECT_TRUE(HasPlayed(kHere));
        // A start makes only the five calls of the list. Logging an error and uploading give the
        // added ones a chance to be damaged too.
        LogError("uploads the log");
        Upload();
        Player.DragCell(kHere, kThere);
        EXPECT_TRUE(HasPlayed(kThere));
    }
}

TEST_F(OnlineStart, FramesGoOnDuringACallAndQuittingEndsIt) {
    for (const std::string& call : kCallsOfAStart) {
        Server.Start({call + " delay 60000"});
        Game.Relaunch();
        // The timeout is ten times the server's delay, so neither ends the call during the test;
        // quitting has to.
        Get<GrpcSettings>().timeoutMs = 600'000;
        // The call must have arrived and be the latest one, or the game would quit before it
        // hangs.
        RunUntil([&] { return Server.Calls().ends_with(call); });
        Game.Wait(1);
        Game.Quit();
    }
    Server.Start({"SetSave delay 60000"});
    Game.Restart();
    Get<GrpcSettings>().timeoutMs = 600'000;
    Game.Wait(61);
    Play(kHere);
    RunUntil([&] { return Server.Calls().ends_with("SetSave"); });
    Game.Quit();
    EXPECT_EQ(Game.Errors, std::vector<std::string>());
}

TEST_F(OnlineStart, AnOutdatedGameAsksForAnUpdateAndTouchesNothing) {
    Server.Start({}, {"--version", "99.0"});
    RunUntil([&] { return Player.Reads("Please update the game"); });
    // With links refused, the tap on Update has to be answered by a text in the window.
    Get<RecordedShell>().OpensLinks = false;
    Player.Tap(Player.Find("Update"));
    Game.Wait(1);
    EXPECT_TRUE(Player.Reads("where you got the game"));
    EXPECT_FALSE(HasLeftLoadingScreen());
    // The start ends at the version check: neither the config nor the save is asked for, and no
    // local save is written.
    EXPECT_EQ(Server.Calls(), "CreateProfile CheckVersion");
    EXPECT_EQ(LocalSave(), "none");
}

TEST_F(OnlineStart, TheErrorWindowComesBackUntilARetrySucceeds) {
    Get<DataDownloadSettings>().RetryConfigDownload = true;
    AwaitErrorWindow();
    Player.Tap(Player.Find("Retry"));
    // No server runs yet. The first error comes from the start and the second from the retry, so a
    // count of two proves that the retry has failed as well.
    RunUntil([&] { return std::ranges::count(Game.Errors, "[GRPC] Connection lost") == 2; });
    AwaitErrorWindow();

    Server.Start({"CreateProfile late 300"});
    Player.Tap(Player.Find("Retry"));
    // The answer to the first retry is still held back for 300 milliseconds. A second chain of
    // calls would show up as repeated names in the list below.
    Get<InitializationService>().TryReconnect();  // a second quick tap
    Game.Load();
    EXPECT_EQ(Server.Calls(), Join(kCallsOfAStart, " "));
    EXPECT_FALSE(Player.Reads("No connection"));
}

TEST_F(OnlineStart, ARetryMayFindTheGameOutdated) {
    Get<DataDownloadSettings>().RetryConfigDownload = true;
    AwaitErrorWindow();
    Server.Start({}, {"--version", "99.0"});
    Player.Tap(Player.Find("Retry"));
    RunUntil([&] { return Player.Reads("Please update the game"); });
    EXPECT_EQ(Server.Calls(), "CreateProfile CheckVersion");
}

TEST_F(OnlineStart, BackEndsTheStart) {
    Get<DataDownloadSettings>().RetryConfigDownload = true;
    AwaitErrorWindow();
    // The server could be reached from here on, so the empty list of calls at the end shows that
    // Back made no further attempt.
    Server.Start();
    Scenes::Current().FindComponent<ErrorNetworkPopupViewModel>(false)->IsStart = false;
    Game.Frames(2);
    Player.Tap(Player.Find("Buttons/Back"));
    EXPECT_FALSE(HasLeftLoadingScreen());
    EXPECT_FALSE(Player.Reads("No connection"));
    EXPECT_EQ(Server.Calls(), "");
}

TEST_F(OnlineStart, AFailingStepFailsItRatherThanHang) {
    Server.Start();
    // A folder in the place of the save file can't be read or written as a file, which makes a
    // step of the start fail.
    create_directory(StoredFile(kLocalSaveDataKey));
    RunUntil([&] { return Get<ApplicationEntry>().HasLoadingFailed(); });
}

TEST_F(OnlineStart, LoopbackGoesPastTheProxy) {
    Server.Start();
    // gRPC takes its proxy from these variables, and the list of exceptions names only another
    // host. The calls can arrive only if the game bypasses the proxy for loopback by itself. The
    // variables belong to the whole process, so they are removed for later tests.
    setenv("grpc_proxy", "http://127.0.0.1:1", 1);
    setenv("no_grpc_proxy", "elsewhere", 1);
    Game.Load();
    unsetenv("grpc_proxy");
    unsetenv("no_grpc_proxy");
    EXPECT_EQ(Server.Calls(), Join(kCallsOfAStart, " "));
}

TEST(ServerOptions, OnlyThisMachineIsReachedWithoutKeys) {
    TemporaryFolder data;
    // The game is destroyed as soon as it is built, so only the checks in its constructor count.
    auto start = [&](std::string address, std::filesystem::path keys = {}) {
        GameRun({.DataFolder = data.Path(), .Server = {address, keys}});
    };
    for (auto address : {"localhost:1", "127.8.0.1:1", "[::1]:1"}) EXPECT_NO_THROW(start(address)) << address;
    // In turn: another machine, a name that merely begins like loopback, no port, no host, port
    // zero and a port above 65535.
    for (auto address :
         {"10.0.0.1:1", "127.0.0.1.example.org:1", "localhost", ":1", "localhost:0", "localhost:70000"}) {
        EXPECT_THROW(start(address), std::invalid_argument) << address;
    }
    // Once a key folder is given its contents must be usable, even for loopback. The exception
    // differs from the one for a bad address.
    data.Write("keys/client.crt", "text");
    data.Write("keys/client.key", "text");
    data.Write("keys/ca.crt", "\n");
    EXPECT_THROW(start("localhost:1", data.Path() / "keys"), std::runtime_error);
}

// Runs in a new process, in which no other test has loaded a library.
TEST(ServerOptions, WithoutAServerNothingOfItIsLoaded) {
    auto play = [] {
        TemporaryFolder data;
        GameRun game({.DataFolder = data.Path()});
        game.Load();
        game.Get<FlowGrpcClient>().SendLogsOnError("nobody hears this");
        bool hasSocket = false;
        // Descriptors 0 to 2 are skipped, since the standard streams may be sockets that the
        // runner provides.
        for (const auto& file : std::filesystem::directory_iterator("/proc/self/fd")) {
            hasSocket |= std::stoi(file.path().filename()) > 2 && file.is_socket();
        }
        // Each finding has its own bit, so the exit code tells them apart: 5 would mean a socket
        // and a logged error, but no gRPC library.
        return hasSocket + 2 * Contains(ReadFile("/proc/self/maps").value(), "grpc") + 4 * !game.Errors.empty();
    };
    // This style runs the test binary afresh. A mere fork would inherit the libraries that are
    // already mapped here.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    EXPECT_EXIT(_exit(play()), testing::ExitedWithCode(0), "");
}

}  // namespace
}  // namespace game
