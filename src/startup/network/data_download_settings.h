#pragma once

#include "engine/records/describe.h"

namespace game {

// What the game takes from the server and gives to it.
struct DataDownloadSettings {
    bool UseProductionConfig = false;
    int DevConfigIndex = 0;
    bool DownloadConfigsOnMapLoading = false;  // else the shipped config is used as it is
    bool DownloadConfigsInEditor = false;      // this engine has no editor: kept for the asset's sake
    bool UseRemoteSave = false;
    float SaveCooldown = 0;            // seconds between two uploads
    bool TryPreloadSave = false;       // a new installation gets the shipped starting save
    bool RetryConfigDownload = false;  // a failed download asks the player instead of falling back to the cache
    RECORD(DataDownloadSettings, UseProductionConfig, DevConfigIndex, DownloadConfigsOnMapLoading,
           DownloadConfigsInEditor, UseRemoteSave, SaveCooldown, TryPreloadSave, RetryConfigDownload)
};

}  // namespace game
