/*
 * Ties the game's call starters to the generated gRPC stubs over one connection. OpenGrpcChannel
 * makes the connection and lets Connect fill the starters. Starting a call creates a ThreadedCall
 * with a function that builds a stub and runs Perform. Perform converts the request, makes the
 * blocking call, hands the converted responses to deliver and returns the final status.
 */
#include <grpcpp/grpcpp.h>

#include "Protos/config.grpc.pb.h"
#include "Protos/identity.grpc.pb.h"
#include "Protos/mail.grpc.pb.h"
#include "Protos/pg_profile.grpc.pb.h"
#include "Protos/quillmere_log.grpc.pb.h"
#include "Protos/update.grpc.pb.h"
#include "net/grpc_module/conversions.h"
#include "net/grpc_module/threaded_call.h"
#include "net/protocol/channel.h"

namespace game {
namespace {

// Handles methods with a single response. The type of the method pointer picks the overload: a
// method that returns a Status comes here, one that returns a ClientReader goes to the next.
template <class Stub, class Sent, class Received, class Deliver>
grpc::Status Perform(Stub& stub, grpc::Status (Stub::*method)(grpc::ClientContext*, const Sent&, Received*),
                     grpc::ClientContext& context, const auto& request, const Deliver& deliver) {
    Sent sent;
    Fill(sent, request);
    Received received;
    grpc::Status status = (stub.*method)(&context, sent, &received);
    // A response that failed may be filled in half.
    if (status.ok()) deliver(Plain(received));
    return status;
}

template <class Stub, class Sent, class Received, class Deliver>
grpc::Status Perform(Stub& stub,
                     std::unique_ptr<grpc::ClientReader<Received>> (Stub::*method)(grpc::ClientContext*, const Sent&),
                     grpc::ClientContext& context, const auto& request, const Deliver& deliver) {
    Sent sent;
    Fill(sent, request);
    std::unique_ptr<grpc::ClientReader<Received>> reader = (stub.*method)(&context, sent);
    // Read returns false at the end of the stream and on a failure alike; only Finish tells which
    // it was. Unlike with a single response, the messages before a failure have been delivered by
    // then. One message object serves all reads, which works because Plain copies out of it.
    for (Received received; reader->Read(&received);) deliver(Plain(received));
    return reader->Finish();
}

// Lets one of the game's clients start a method of a generated stub.
template <class Request, class Response, class Stub, class Method>
void Connect(GrpcAsyncUnaryCall<Request, Response>& start, Method Stub::* method,
             const std::shared_ptr<grpc::Channel>& connection) {
    // Captures by value, because the starter outlives Connect and the call may outlive the
    // caller's request. The shared pointer keeps the connection alive as long as a starter or a
    // call holds it.
    start = [method, connection](const Request& request, const CallOptions& options) {
        return std::make_unique<ThreadedCall<Response>>(
            options, [method, connection, request](grpc::ClientContext& context, const auto& deliver) {
                // A stub only refers to the channel, so making one for each call opens no further
                // connection.
                Stub stub(connection);
                return Perform(stub, method, context, request, deliver);
            });
    };
}

std::shared_ptr<grpc::Channel> MakeConnection(const std::string& target, const ChannelCredentials& tls,
                                              const ChannelOptions& options) {
    // Never released: gRPC's shutdown would wait for its threads in the middle of a frame.
    [[maybe_unused]] static const bool isHeld = (grpc_init(), true);

    grpc::ChannelArguments arguments;
    for (const auto& [name, value] : options) arguments.SetInt(name, value);
    // Otherwise a new channel takes over the waiting time of the old one after a failure, and a retry fails at once.
    arguments.SetInt(GRPC_ARG_USE_LOCAL_SUBCHANNEL_POOL, 1);
    // gRPC's options expect the root certificates, the private key and the certificate chain in
    // this order. All three are strings, so a swap would compile and show only at run time.
    auto credentials = tls ? grpc::SslCredentials({tls->RootCertificates, tls->PrivateKey, tls->CertificateChain})
                           : grpc::InsecureChannelCredentials();
    // Returns without having connected: gRPC does that when a call needs it, so an unreachable
    // address shows up in the call and not here.
    return grpc::CreateCustomChannel(target, credentials, arguments);
}

}  // namespace

// Replaces the starters in channel, so calls started afterwards use the new connection, while
// those already running keep the old one through their captures. The compiler checks each pair
// below, as the request and response of a starter must have a matching Fill and Plain.
void OpenGrpcChannel(const std::string& target, const ChannelCredentials& credentials, const ChannelOptions& options,
                     Channel& channel) {
    std::shared_ptr<grpc::Channel> connection = MakeConnection(target, credentials, options);
    Connect(channel.CreateProfileAsync, &wire::Pg::PgProfileCreateService::Stub::CreateProfile, connection);
    Connect(channel.GetProfileDataAsync, &wire::Pg::PgProfileService::Stub::GetProfileData, connection);
    Connect(channel.SetSaveAsync, &wire::Pg::PgProfileService::Stub::SetSave, connection);
    Connect(channel.GetSaveAsync, &wire::Pg::PgProfileService::Stub::GetSave, connection);
    Connect(channel.GetConfig, &wire::ConfigService::Stub::GetConfig, connection);
    Connect(channel.GetBinConfigAsync, &wire::ConfigService::Stub::GetBinConfig, connection);
    Connect(channel.LinkIdentityAsync, &wire::IdentityService::Stub::LinkIdentity, connection);
    Connect(channel.GetIdentitiesAsync, &wire::IdentityService::Stub::GetIdentities, connection);
    Connect(channel.CheckVersionAsync, &wire::UpdateService::Stub::CheckVersion, connection);
    Connect(channel.SaveAsync, &wire::Quillmere::AppLogService::Stub::Save, connection);
    Connect(channel.GetMailsAsync, &wire::Mail::MailService::Stub::GetMails, connection);
    Connect(channel.ReadMailsAsync, &wire::Mail::MailService::Stub::ReadMails, connection);
    Connect(channel.ClaimMailsAsync, &wire::Mail::MailService::Stub::ClaimMails, connection);
    Connect(channel.RemoveAllReadMailsAsync, &wire::Mail::MailService::Stub::RemoveAllReadMails, connection);
}

}  // namespace game
