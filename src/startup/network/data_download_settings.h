#pragma once

#include "engine/records/describe.h"

namespace game {

// What the game downloads from the server and uploads to it.
struct DataDownloadSettings {
    bool UseProductionConfig = false;
    int DevConfigIndex = 0;
    bool DownloadConfigsOnMapLoading = false;  // otherwise the shipped config is used
    bool DownloadConfigsInEditor = false;      // unused, since this engine has no editor; the settings file contains it
    bool UseRemoteSave = false;
    float SaveCooldown = 0;            // seconds between two uploads
    bool TryPreloadSave = false;       // a new installation gets the shipped starting save
    bool RetryConfigDownload = false;  // a failed download asks the player instead of falling back to the cache
    RECORD(DataDownloadSettings, UseProductionConfig, DevConfigIndex, DownloadConfigsOnMapLoading,
           DownloadConfigsInEditor, UseRemoteSave, SaveCooldown, TryPreloadSave, RetryConfigDownload)
};

}  // namespace game
