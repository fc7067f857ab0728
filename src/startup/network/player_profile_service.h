/*
 * Declares the holder of the server's answers: its save and the number of unread mails. Whether a
 * save is held also decides if this run may upload.
 */
#pragma once

#include <optional>

#include "startup/network/i_player_profile_service.h"

namespace game {

class FlowGrpcClient;
class GrpcNetworkObserver;
class ISaveDataRepository;
class SaveMetaLoader;
struct DataDownloadSettings;

class PlayerProfileService final : public IPlayerProfileService {
public:
    PlayerProfileService(DataDownloadSettings& settings, ISaveDataRepository& repository, FlowGrpcClient& client,
                         SaveMetaLoader& saveMeta, GrpcNetworkObserver& networkObserver)
        : _settings(settings),
          _repository(repository),
          _client(client),
          _saveMeta(saveMeta),
          _networkObserver(networkObserver) {}

    const std::string* Save() const override { return _save ? &*_save : nullptr; }
    // Dropping the save makes SavePlayerProfile answer "Offline" until another load succeeds.
    void LeaveSave() override { _save.reset(); }
    int MailsCount() const override { return _mailsCount; }
    engine::Task<SetNameResponse> SetName() override;
    engine::Task<PlayerProfileSaveResponse> SavePlayerProfile() override;
    engine::Task<PlayerProfileLoadResponse> LoadPlayerProfile() override;

private:
    const DataDownloadSettings& _settings;
    const ISaveDataRepository& _repository;
    FlowGrpcClient& _client;
    const SaveMetaLoader& _saveMeta;
    const GrpcNetworkObserver& _networkObserver;
    // Save() points into this value, so that pointer mustn't be used after LeaveSave or another
    // load.
    std::optional<std::string> _save;
    // Remains 0 until a profile has arrived.
    int _mailsCount = 0;
    double _lastUploadTime = 0;  // real seconds since the start
};

}  // namespace game
