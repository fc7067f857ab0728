#pragma once

#include <utility>

#include "net/protocol/messages.h"
#include "net/protocol/rpc_call.h"

// The whole interface between the game and net/grpc_module.
namespace game {

struct PgProfileServiceClient {
    GrpcAsyncUnaryCall<NoFields, DtoGetProfileData::Response> GetProfileDataAsync;
    GrpcAsyncUnaryCall<DtoSetSave::Request, NoFields> SetSaveAsync;
    GrpcAsyncUnaryCall<NoFields, DtoGetSave::Response> GetSaveAsync;
};

struct PgProfileCreateServiceClient {
    GrpcAsyncUnaryCall<DtoCreateProfileRequest, DtoCreateProfileResponse> CreateProfileAsync;
};

struct ConfigServiceClient {
    GrpcAsyncServerStreamingCall<DtoGetConfig::Request, DtoGetConfig::Response> GetConfig;
    GrpcAsyncUnaryCall<DtoGetBinConfig::Request, DtoGetBinConfig::Response> GetBinConfigAsync;
};

struct IdentityServiceClient {
    GrpcAsyncUnaryCall<DtoLinkIdentity::Request, DtoLinkIdentity::Response> LinkIdentityAsync;
    GrpcAsyncUnaryCall<NoFields, DtoGetIdentities::Response> GetIdentitiesAsync;
};

struct UpdateServiceClient {
    GrpcAsyncUnaryCall<DtoCheckVersionRequest, DtoCheckVersionResponse> CheckVersionAsync;
};

struct AppLogServiceClient {
    GrpcAsyncUnaryCall<DtoSave::Request, NoFields> SaveAsync;
};

struct MailServiceClient {
    GrpcAsyncUnaryCall<NoFields, DtoGetMails::Response> GetMailsAsync;
    GrpcAsyncUnaryCall<DtoReadMails::Request, NoFields> ReadMailsAsync;
    GrpcAsyncUnaryCall<DtoClaimMails::Request, DtoClaimMails::Response> ClaimMailsAsync;
    GrpcAsyncUnaryCall<NoFields, NoFields> RemoveAllReadMailsAsync;
};

// The clients of one connection. It closes when all copies of them are destroyed and the last call has ended.
struct Channel : PgProfileServiceClient,
                 PgProfileCreateServiceClient,
                 ConfigServiceClient,
                 IdentityServiceClient,
                 UpdateServiceClient,
                 AppLogServiceClient,
                 MailServiceClient {};

// In PEM.
struct TlsCredentials {
    std::string RootCertificates;
    std::string CertificateChain;
    std::string PrivateKey;
};
// Empty for a connection without encryption.
using ChannelCredentials = std::optional<TlsCredentials>;
using ChannelOptions = std::vector<std::pair<std::string, int>>;

// The only symbol that the module exports. It returns before the connection is made.
extern "C" void OpenGrpcChannel(const std::string& target, const ChannelCredentials& credentials,
                                const ChannelOptions& options, Channel& channel);

}  // namespace game
