/*
 * Creates or finds the profile for a device id and turns the answer into headers for later calls.
 * The request goes out through Execute; a valid answer first fills the caller's info, if one was
 * given, and then adds the secret and the server's player id to the shared metadata. Failures
 * leave the metadata as it was.
 */
#include "net/log_in/flow_profile_create_service.h"

#include "net/log_in/server_profile_info.h"
#include "net/metadata/grpc_extensions.h"

namespace game {

using namespace engine;

namespace {

// False when the profile is missing or names a test twice. The info is then filled only in part.
bool Fill(ServerProfileInfo& info, const DtoCreateProfileResponse& response) {
    // Set before the check, so the secret is stored even when this returns false.
    info.SecretKey = response.SecretKey;
    if (!response.Profile) return false;
    info.ProfileId = response.Profile->Id;
    info.Name = response.Profile->Name;
    // Collected apart, so that a test named twice leaves the old groups in place.
    OrderedMap<std::string, std::string> groups;
    for (const auto& [test, group] : response.Profile->AbTests) {
        if (!groups.TryAdd(test, group)) return false;
    }
    info.AbGroups = std::move(groups);
    return true;
}

}  // namespace

Task<bool> FlowProfileCreateService::CreateProfile(std::string profileId, ServerProfileInfo* serverProfileForInit) {
    using namespace GrpcExtensions;
    DtoCreateProfileRequest request{{{DtoIdentity::Platform::Device, profileId}}};
    DtoCreateProfileResponse response;
    try {
        response = co_await Execute(request, ServiceClient.CreateProfileAsync);
    } catch (const std::runtime_error&) {
        co_return false;
    }
    if (serverProfileForInit && !Fill(*serverProfileForInit, response)) co_return false;
    // Checked before either header is set, so a bad id can't leave a new secret behind alone. The
    // info may already be filled by then.
    if (!response.Profile || !FitsIntoHeader(response.SecretKey) || !FitsIntoHeader(response.Profile->Id))
        co_return false;
    SetSecretKey(Metadata, response.SecretKey);
    SetPlayerId(Metadata, response.Profile->Id);
    co_return true;
}

}  // namespace game
