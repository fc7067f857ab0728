/*
 * Loads the player's profile and save from the server, and uploads the local save. The two are
 * linked by _save: until a load has filled it, uploads are turned down as "Offline". Uploads are
 * also spaced by a cooldown measured in real time.
 */
#include "startup/network/player_profile_service.h"

#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "net/calls/grpc_network_observer.h"
#include "net/channel/flow_grpc_client.h"
#include "net/facades/flow_profile_service.h"
#include "save/game_state/save_meta_loader.h"
#include "save/store/i_save_data_repository.h"
#include "startup/network/data_download_settings.h"

using namespace engine;

namespace game {

Task<SetNameResponse> PlayerProfileService::SetName() {
    throw std::logic_error("SetName is not implemented");
    // Makes this a coroutine, so that the exception ends up in the returned task and not at the
    // call.
    co_return SetNameResponse();
}

Task<PlayerProfileLoadResponse> PlayerProfileService::LoadPlayerProfile() {
    try {
        LogInfo("[GRPC] Get player profile");
        DtoGetProfileData::Response data = co_await _client.GetService<IFlowProfileService>().GetProfileData();
        LogInfo("[GRPC] Player profile got success");
        if (!data.Profile) co_return PlayerProfileLoadResponse();
        _mailsCount = data.Profile->UnreadMailsCount;

        LogInfo("[GRPC] Get player save");
        std::string save = co_await _client.GetService<IFlowProfileService>().GetSave();
        LogInfo("[GRPC] Player save got success");
        // Set even when the server's save is empty, which still counts as an answer and allows
        // uploads.
        _save = save;
        co_return PlayerProfileLoadResponse{true, std::move(save)};
    } catch (const std::runtime_error&) {
        co_return PlayerProfileLoadResponse();
    }
}

Task<PlayerProfileSaveResponse> PlayerProfileService::SavePlayerProfile() {
    // An upload could replace a better save that the game hasn't seen in this run.
    if (!_save || _networkObserver.Status() != GrpcNetworkStatus::ChannelOpen) {
        co_return PlayerProfileSaveResponse{false, "Offline"};
    }
    const FrameClock& clock = FrameLoop::Current().Clock();
    // With a cooldown of 30 and an upload at 100, calls before 130 are refused. The initial 0
    // holds back the first upload in the same way.
    if (clock.UnscaledTime < _lastUploadTime + _settings.SaveCooldown) {
        co_return PlayerProfileSaveResponse{false, "Cooldown"};
    }
    auto& server = _client.GetService<IFlowProfileService>();
    bool isStored = co_await server.SetSave(_repository.Data(), _saveMeta.MetaData.SaveVersion);
    // The clock is a reference, so this is the time of the answer, not of the request. It counts
    // even if the server didn't store the save.
    _lastUploadTime = clock.UnscaledTime;
    co_return PlayerProfileSaveResponse{isStored};
}

}  // namespace game
