#include "engine/device/device.h"
#include "net/calls/grpc_network_observer.h"
#include "net/channel/grpc_connection.h"
#include "net/facades/flow_identity_service.h"
#include "net/facades/flow_mail_service.h"
#include "net/facades/flow_profile_service.h"
#include "net/facades/flow_update_service.h"
#include "net/log_in/i_authentication_service.h"
#include "net/log_in/server_profile_info.h"
#include "net/logs/flow_app_log_service.h"
#include "net/metadata/grpc_extensions.h"
#include "net/online_fixture.h"
#include "save/store/i_save_data_repository.h"
#include "services/analytics/errors/i_error_handler_service.h"
#include "support/game/cheats.h"
#include "support/server/connection_exception.h"

namespace game {
namespace {

using namespace engine;

std::string Hex(std::string_view bytes) {
    std::string hex;
    for (unsigned char byte : bytes) hex.append({"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]});
    return hex;
}

class Facades : public OnlineTest {
protected:
    Facades() {
        Server.Start();
        Game.Load();
    }
    // Opens a new channel, like the retry of the error window.
    bool LogInTo(const std::vector<std::string>& faults) {
        Server.Start(faults);
        Get<GrpcConnection>().OpenChannel();
        return Ended(Get<IAuthenticationService>().TryLogIn()).Result();
    }
    template <class T>
    std::string FailureOf(Task<T> task) {
        return DescribeException(Ended(task).Failure());
    }
    std::string Headers() {
        std::string text;
        for (const auto& [key, value] : Get<IMetadataProvider>().Entries()) text += key + "=" + value + " ";
        return text;
    }
    int Uploads() { return std::ranges::count(Split(Server.Calls(), ' '), "Save"); }
};

TEST_F(Facades, TheLogInSendsTheDeviceAndItsAnswerGoesIntoLaterCalls) {
    // The answer: secret s; profile p with the name n, in the groups a and b.
    std::string answer =
        "0a0173"
        "1216"
        "0a0170"
        "12016e"
        "22060a0178120161"
        "22060a0179120162";
    Server.Start({"CreateProfile answer " + answer, "* answer"});
    Game.Restart();
    std::string device = Device::Current().Id();
    EXPECT_EQ(Server.RequestTo("CreateProfile"), "222418012220" + Hex(device));
    EXPECT_EQ(Server.RequestTo("CheckVersion"), "0a05" + Hex(Device::kApplicationVersion));
    EXPECT_EQ(Server.RequestTo("GetBinConfig"), "120161120162");
    EXPECT_EQ(Get<ServerProfileInfo>().Name, "n");
    EXPECT_EQ(Headers(), Format("rpc-client-ver={0} rpc-client-platform=GP rpc-client-store=GP rpc-secret-id= "
                                "x-client-zone-offset={1} rpc-player-id={2} rpc-secret-id=s rpc-player-id=p ",
                                Device::kApplicationVersion, GrpcExtensions::GetClientZoneOffset(), device));
}

TEST_F(Facades, ALogInWithAnUnusableAnswerFailsAndAddsNoHeader) {
    for (std::string answer : {"0a0173",                                     // no profile
                               "0a0173120a22030a017822030a0178",             // one test twice
                               "0a010a12030a0170", "0a017312040a02c3a4"}) {  // a line feed, an umlaut
        EXPECT_FALSE(LogInTo({"CreateProfile answer " + answer})) << answer;
        EXPECT_TRUE(Headers().ends_with("rpc-player-id=" + Device::Current().Id() + " ")) << answer;
    }
    EXPECT_TRUE(LogInTo({"CreateProfile answer 12030a0170"})) << "an empty secret";
}

TEST_F(Facades, TheServerWantsTheSecretOfThatPlayer) {
    auto& headers = Get<IMetadataProvider>();
    const Metadata good = headers.Entries();
    for (MetadataEntry last :
         {MetadataEntry{"rpc-secret-id", "guess"}, MetadataEntry{"rpc-player-id", "../profiles"}}) {
        headers.Entries() = good;
        headers.SetEntry(last.Key, last.Value);
        EXPECT_TRUE(Contains(FailureOf(Service<IFlowProfileService>().GetSave()), "StatusCode=16"));
    }
}

TEST_F(Facades, FailuresGetTheirNamesAndTellTheObserver) {
    using enum GrpcNetworkStatus;
    const std::tuple<std::string, std::string, GrpcNetworkStatus> cases[] = {
        {"fail 14 Banned", "Network error 'connection-loss'", ConnectionLost},
        {"fail 9 Suspended", "Network error 'banned'", ProfileBanned},
        {"fail 9 0", "Network error 'banned'", ProfileBanned},
        {"fail 9 5", "RpcException", ChannelOpen},
        {"fail 9", "RpcException", ChannelOpen},
        {"fail 9 banned", "is no error code", ChannelOpen},
        {"answer 0a0578", "RpcException", ChannelOpen},
        {"delay 60000", "Network error 'deadline-exceeded'", DeadlineExceeded}};
    for (const auto& [fault, failure, status] : cases) {
        ASSERT_TRUE(LogInTo({"GetSave " + fault}));
        if (status == DeadlineExceeded) Get<GrpcSettings>().timeoutMs = 50;
        EXPECT_TRUE(Contains(FailureOf(Service<IFlowProfileService>().GetSave()), failure)) << fault;
        EXPECT_EQ(Get<GrpcNetworkObserver>().Status(), status) << fault;
    }
    EXPECT_TRUE(Game.HasLogged("|Trailers(rpc-error-code=Suspended)>"));
}

TEST_F(Facades, ANewChannelEndsTheCallsOfTheOld) {
    LogInTo({"CreateProfile answer 12030a0170", "* delay 60000"});
    Game.Wait(11);
    Task<std::string> save = Service<IFlowProfileService>().GetSave();
    Task<bool> upload = Service<IFlowProfileService>().SetSave("{}", 0);
    Task<bool> link = Service<IFlowIdentityService>().LinkIdentity({}, "");
    Task<> report = Service<IFlowAppLogService>().SendLogsOnError("trouble", true);
    Get<GrpcConnection>().OpenChannel();
    ASSERT_TRUE(save.IsFinished() && upload.IsFinished() && link.IsFinished());
    EXPECT_THROW(save.Result(), RpcException);
    EXPECT_FALSE(upload.Result());
    EXPECT_THROW(link.Result(), ConnectionException);
    EXPECT_EQ(report.Status(), TaskStatus::Done);
}

TEST_F(Facades, TheVersionCheckKnowsThreeAnswers) {
    using enum ValidationResult;
    for (auto [fault, result] : {std::pair("answer", Ok),
                                 {"answer 0801", Outdated},
                                 {"answer 0802", Invalid},
                                 {"answer 0807", Invalid},
                                 {"fail 13", Ok}}) {
        LogInTo({Format("CheckVersion {0}", fault)});
        EXPECT_EQ(Ended(Service<IFlowUpdateService>().CheckVersion()).Result(), result) << fault;
    }
}

TEST_F(Facades, SavesAndIdentitiesOnTheWire) {
    LogInTo({"LinkIdentity answer 12060a0161120162", "GetIdentities answer 0a051802220178"});
    Ended(Service<IFlowProfileService>().SetSave("{}", 48)).Forget();
    EXPECT_EQ(Server.RequestTo("SetSave"), "0a027b7d1030");
    Ended(Service<IFlowProfileService>().SetSave("", 0)).Forget();
    EXPECT_EQ(Server.RequestTo("SetSave"), "");

    std::vector<DtoIdentity> known = Ended(Service<IFlowIdentityService>().GetIdentities()).Result();
    ASSERT_EQ(known.size(), 1u);
    EXPECT_TRUE(Ended(Service<IFlowIdentityService>().LinkIdentity(known[0], "unsent")).Result());
    EXPECT_EQ(Server.RequestTo("LinkIdentity"), "0a051802220178");
    LogInTo({"LinkIdentity answer 0800"});
    EXPECT_FALSE(Ended(Service<IFlowIdentityService>().LinkIdentity({}, "")).Result());
    EXPECT_EQ(Server.RequestTo("LinkIdentity"), "");
}

TEST_F(Facades, MailsAreListedAndTheirCurrenciesClaimed) {
    // Mail a has 0 seconds left and no reward; b gives 5,000,000,000 of c. The second answer also changes the profile.
    std::string mails =
        "0a050a01611800"
        "0a100a01623a0b0a090a01631080e497d012"
        "c20c00";
    LogInTo(
        {"GetMails answer " + mails, "ClaimMails answer " + mails, "ReadMails answer", "RemoveAllReadMails answer"});
    auto& box = Service<IFlowMailService>();
    std::vector<DtoMail> list = Ended(box.GetMails()).Result();
    ASSERT_EQ(list.size(), 2u);
    EXPECT_EQ(list[0].SecondsLeft, 0);
    EXPECT_EQ(list[1].SecondsLeft, std::nullopt);

    RewardEntries rewards = Ended(box.ClaimMailsReward(list)).Result();
    ASSERT_EQ(rewards.size(), 1u);
    EXPECT_EQ(rewards[0].ToText(), "Id: c; Amount: 705032704");
    EXPECT_EQ(Ended(box.ReadMails(list)).Status(), TaskStatus::Done);
    EXPECT_EQ(Server.RequestTo("ClaimMails") + " " + Server.RequestTo("ReadMails"), "0a01610a0162 0a01610a0162");
    EXPECT_EQ(Ended(box.RemoveAllReadMails()).Status(), TaskStatus::Done);
}

TEST_F(Facades, AReportedErrorUploadsLogAndSaveButNeverTheSecret) {
    Play(kHere);
    Game.Wait(11);
    LogWarning("odd \xFF");
    Get<IErrorHandlerService>().SendErrorInfo("type", "place", "trouble");
    RunUntil([&] { return exists(Server.ProfileFile("log_1.txt")); });
    std::string log = ReadFile(Server.ProfileFile("log_1.txt")).value();
    EXPECT_TRUE(log.starts_with("Details:\ntrouble\n\nLogs:\n[Log] "));
    EXPECT_TRUE(Contains(log, "\n[Warning] odd "));
    EXPECT_TRUE(Contains(ReadFile(Server.ProfileFile("log_1_save.json")).value(), "Soft_4"));
    EXPECT_TRUE(Server.RequestTo("/Save").starts_with("12"));

    Ended(Service<IFlowAppLogService>().SendLogsForDebug("asked", false, false, false)).Forget();
    EXPECT_EQ(ReadFile(Server.ProfileFile("log_2.txt")), "Details:\nasked\n\nLogs:\n");
    EXPECT_TRUE(Server.RequestTo("/Save").starts_with("080112"));

    Upload();
    std::string secret = Get<ServerProfileInfo>().SecretKey;
    ASSERT_EQ(secret.size(), 32u);
    EXPECT_FALSE(Game.HasLogged(secret));
    Game.Quit();
    for (const auto& folder : {Data.Path(), Server.Data.Path()}) {
        for (const auto& file : std::filesystem::recursive_directory_iterator(folder)) {
            EXPECT_FALSE(file.is_regular_file() && Contains(ReadFile(file).value(), secret)) << file;
        }
    }
}

TEST_F(Facades, TheDebugMenuSendsWhatIsSwitchedOn) {
    LogWarning("odd");
    RunCheat(Game, "SendWarnings");
    RunCheat(Game, "Send logs");
    std::string log = ReadFile(Server.ProfileFile("log_1.txt")).value_or("none");
    EXPECT_TRUE(log.starts_with("Details:\nSending logs from cheats\n\nLogs:\n[Warning] ")) << log;
    EXPECT_FALSE(Contains(log, "[Log] "));
}

TEST_F(Facades, ErrorUploadsWaitForTheirCooldownAndForALogIn) {
    auto uploadsAfter = [this](float seconds, std::string error) {
        Game.Wait(seconds);
        EXPECT_EQ(Ended(Service<IFlowAppLogService>().SendLogsOnError(error, true)).Status(), TaskStatus::Done);
        return Uploads();
    };
    Get<GrpcSettings>().timeoutMs = 60'000;
    EXPECT_EQ(uploadsAfter(11, "a"), 1);
    EXPECT_EQ(uploadsAfter(0, "b"), 1);
    EXPECT_EQ(uploadsAfter(11, "a"), 1);
    EXPECT_EQ(uploadsAfter(0, "b"), 2);

    LogInTo({"CreateProfile fail 7"});
    EXPECT_EQ(uploadsAfter(11, "c"), 0);
    EXPECT_TRUE(Service<IFlowAppLogService>().SendLogsForDebug("asked", true, true, true).Failure());

    // Without a save, no log is sent either.
    ASSERT_TRUE(LogInTo({}));
    Get<ISaveDataRepository>().StageProfile("");
    EXPECT_TRUE(Service<IFlowAppLogService>().SendLogsForDebug("asked", true, true, true).Failure());
    EXPECT_EQ(Uploads(), 0);
}

}  // namespace
}  // namespace game
