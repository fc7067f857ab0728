/*
 * Sends identity requests through GrpcService and reduces the answers to what callers need.
 * LinkIdentity turns a runtime error into a ConnectionException, whereas GetIdentities lets
 * failures pass as they come.
 */
#include "net/facades/flow_identity_service.h"

#include "engine/log/log.h"
#include "engine/log/stack_trace.h"
#include "support/server/connection_exception.h"

namespace game {

using namespace engine;

Task<bool> FlowIdentityService::LinkIdentity(std::optional<DtoIdentity> identity, std::string) {
    DtoLinkIdentity::Request request{std::move(identity)};
    try {
        DtoLinkIdentity::Response response = co_await Execute(request, ServiceClient.LinkIdentityAsync);
        co_return response.ResultCase == DtoLinkIdentity::Response::ResultOneofCase::ProfileMutation;
    } catch (const std::runtime_error&) {
        // The description and stack trace of the original go into the message, because the new
        // exception is built from text alone.
        std::exception_ptr failure = std::current_exception();
        throw ConnectionException(DescribeException(failure) + "\n" + StackTraceOf(failure));
    }
}

Task<std::vector<DtoIdentity>> FlowIdentityService::GetIdentities() {
    DtoGetIdentities::Response response = co_await Execute(NoFields(), ServiceClient.GetIdentitiesAsync);
    co_return std::move(response.Identities);
}

}  // namespace game
