#pragma once

#include "engine/device/device.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "save/store/i_save_data_repository.h"
#include "startup/application_entry.h"
#include "startup/network/save_versioning_service.h"

namespace game {

// The server's save replaces the device's own once the game runs with it. If it doesn't load, the game starts again at
// once, with the device's own.
class ServerSaveTrial : public engine::Tracked {
public:
    ServerSaveTrial(ApplicationEntry& entry, ISaveDataRepository& save, SaveVersioningService& versioning) {
        entry.InGame.Add(*this, [&save] { save.Keep(); });
        entry.LoadingFailed.Add(*this, [&save, &versioning](const std::exception_ptr&) {
            if (!save.IsOnTrial()) return;
            engine::LogError("[INIT] The remote save doesn't load. Starting again without it.");
            engine::Guarded("server's save", [&versioning] {
                versioning.RefuseServersSave();
                engine::Device::Current().Restart();
            });
        });
    }
};

}  // namespace game
