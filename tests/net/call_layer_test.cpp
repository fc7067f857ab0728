#include "engine/tasks/wait.h"
#include "net/calls/grpc_network_observer.h"
#include "net/calls/grpc_service.h"
#include "net/calls/logger.h"
#include "net/calls/network_error_handler_provider.h"
#include "net/logs/app_logs_collector.h"
#include "net/metadata/grpc_extensions.h"
#include "net/metadata/keyed_metadata.h"
#include "net/online_fixture.h"
#include "support/engine_fixture.h"

namespace game {
namespace {

using namespace engine;

// Answers every request with itself, and ends as it is told to.
struct EchoCall : IDuplexCall<int, int> {
    bool HasNews() const override { return End || !Waiting.empty(); }
    std::optional<int> Take() override { return Waiting.empty() ? std::nullopt : std::optional(Pop()); }
    RpcStatus Status() const override { return *End; }
    void Write(int request) override { Waiting.push_back(request); }
    void Complete() override { End.emplace(); }
    int Pop() { return std::exchange(Waiting, {}).front(); }

    std::vector<int> Waiting;
    std::optional<RpcStatus> End;
};

template <class Client>
struct OpenWrapper : GrpcServiceClientWrapper<Client> {
    OpenWrapper(Client client, INetworkErrorHandlerProvider& provider, ILogger& logger)
        : GrpcServiceClientWrapper<Client>(client, provider, &logger) {}
    using GrpcServiceClientWrapper<Client>::ExecuteAsync;
    using GrpcServiceClientWrapper<Client>::ServiceClient;
};

class CallLayer : public EngineTest {
protected:
    GrpcNetworkObserver Network;
    NetworkErrorsObserver Observer{Network};
    NetworkErrorHandlerProvider Provider{Observer};
    net::Logger Logger;
};

TEST_F(CallLayer, ACallsOwnHandlerTakesThePlaceOfTheObserver) {
    Metadata headers;
    AsyncUnaryCall<int, int> call(
        0, 1000, headers,
        [](int, const CallOptions&) {
            auto lost = std::make_unique<EchoCall>();
            lost->End = RpcStatus{StatusCode::Unavailable, "gone", {{"a", "1"}, {"b", "2"}}};
            return lost;
        },
        Provider, &Logger);
    EXPECT_THROW(call.SetErrorHandler(NetworkError::kConnectionLoss, {}).Run({}).Result(), NetworkException);
    EXPECT_EQ(Log.Take(),
              "[AsyncUnaryCall] RpcException <Status(StatusCode=14, Detail=\"gone\")|Trailers(a=1; b=2)>\n");
    call.SetErrorHandlers({{"connection-loss", [] { throw std::logic_error("handler"); }}});
    EXPECT_THROW(call.Run({}).Result(), NetworkException);
    EXPECT_TRUE(Contains(Log.Take(), "exception: std::logic_error: handler"));
    EXPECT_EQ(Network.Status(), GrpcNetworkStatus::None);
}

TEST_F(CallLayer, ADuplexStreamTalksUntilItsCallbackHasEnoughOrItIsDisposed) {
    OpenWrapper<int> wrapper(0, Provider, Logger);
    GrpcAsyncDuplexStreamingCall<int, int> start = [](const CallOptions&) { return std::make_unique<EchoCall>(); };
    int last = 0;
    auto countUp = [&last](int response, IRequestStream<int>& requests, CancelToken) {
        requests.Write((last = response) + 1);
        return DoneTask(response == 3);
    };
    auto begin = [](IRequestStream<int>& requests, CancelToken) { return requests.Write(1), DoneTask(); };
    EXPECT_EQ(wrapper.ExecuteAsync(start, countUp, begin, {}, {}).Status(), TaskStatus::Done);
    EXPECT_EQ(last, 3);

    Task<> silent = wrapper.ExecuteAsync(start, countUp, nullptr, {}, {});
    wrapper.Dispose();
    EXPECT_EQ(silent.Status(), TaskStatus::Cancelled);
}

struct BareClient : GrpcClient {
    void CreateServices() override {}
    void RemoveServices() override {}
    using GrpcClient::CreateServiceClient;
};

TEST_F(OnlineTest, AServerStreamIsReadToItsEndAndItsFailureTellsNoObserver) {
    BareClient client;
    std::vector<int64_t> epochs;
    auto read = [&](std::string fault) {
        Server.Start({fault});
        client.OpenChannel("127.0.0.1", Get<GrpcSettings>().serverAddress.Port, {}, {{"grpc.enable_http_proxy", 0}});
        OpenWrapper wrapper(client.CreateServiceClient<ConfigServiceClient>(), Get<INetworkErrorHandlerProvider>(),
                            Get<ILogger>());
        auto note = [&](DtoGetConfig::Response part, CancelToken) {
            return epochs.push_back(part.ServerEpoch), DoneTask(false);
        };
        DtoGetConfig::Request request{{5, {"a", "b"}}, true};
        return Ended(wrapper.ExecuteAsync(request, wrapper.ServiceClient.GetConfig, note, {}, {})).Failure();
    };
    Get<GrpcSettings>().serverAddress.Host.clear();
    EXPECT_FALSE(read("GetConfig answer 1003,1004"));
    EXPECT_EQ(epochs, (std::vector<int64_t>{3, 4}));
    EXPECT_EQ(Server.RequestTo("GetConfig"), "08051201611201622001");
    EXPECT_THROW(std::rethrow_exception(read("GetConfig fail 14")), RpcException);
    EXPECT_EQ(Get<GrpcNetworkObserver>().Status(), GrpcNetworkStatus::None);
}

TEST(Headers, VersionAndZoneHaveTheirForms) {
    for (auto [version, sent] : {std::pair("1.12.3.456", "1.12.3"), {"1.2.3.", "1.2.3"}, {"2.0", "2.0"}, {"1", "1"}}) {
        EXPECT_EQ(GrpcExtensions::GetTrimmedVersion(version), sent);
    }
    const char* usual = std::getenv("TZ");
    std::string before = usual ? usual : "";
    for (auto [zone, sent] : {std::pair("AAA-5:45", "+05:45"), {"AAA3:30", "-03:30"}, {"AAA0", "+00:00"}}) {
        setenv("TZ", zone, 1);
        tzset();
        EXPECT_EQ(GrpcExtensions::GetClientZoneOffset(), sent);
    }
    usual ? setenv("TZ", before.c_str(), 1) : unsetenv("TZ");
    tzset();
}

TEST(Headers, TheKeyedStoreKeepsOneEntryAKey) {
    GrpcApi::MetadataProvider store;
    for (auto [key, value] : {std::pair("a", "1"), {"b", "2"}, {"c", "3"}, {"b", "4"}}) store.SetEntry(key, value);
    store.RemoveEntry("a");
    store.SetEntry("a", "5");
    Metadata given{{"old", "0"}};
    store.BuildMetadata(given).SetEntry("c", "6").RemoveEntry("none");
    EXPECT_EQ(given, (Metadata{{"b", "4"}, {"c", "6"}, {"a", "5"}}));
    EXPECT_EQ(store.BuildMetadata().Instance(), (Metadata{{"b", "4"}, {"c", "3"}, {"a", "5"}}));
}

TEST(AppLogs, TheNewestLinesAreKeptByKind) {
    RecordedLog quiet;
    AppLogsCollector logs(3);
    LogInfo("forgotten");
    LogError("e");
    LogAssert("a");
    LogWarning("w");
    EXPECT_EQ(logs.ToString(), "[Error] e\n\n[Assert] a\n[Warning] w\n");
    EXPECT_EQ(logs.ToString(AppLogsCollector::Log), "[Assert] a\n");
    logs.Dispose();
    LogError("unheard");
    EXPECT_FALSE(logs.HasLogs(AppLogsCollector::All));
}

}  // namespace
}  // namespace game
