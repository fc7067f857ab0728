#pragma once

#include "engine/device/device.h"
#include "engine/log/log.h"
#include "engine/loop/frame_loop.h"
#include "save/store/local_data_saver.h"
#include "startup/application_entry.h"

namespace game {

// A save that doesn't load after its migration may have had the newest format already, but a lost or damaged version
// number. The game then restarts at once and loads the save as it was before the migration.
class MigrationTrial : public engine::Tracked {
public:
    MigrationTrial(ApplicationEntry& entry, LocalDataSaver& saver) {
        entry.LoadingFailed.Add(*this, [&entry, &saver](const std::exception_ptr&) {
            if (entry.IsInGame()) return;
            engine::Guarded("migration", [&saver] {
                if (!saver.TryTakeForNewer()) return;
                engine::LogError("The migrated save doesn't load. Starting again with the save as it was found.");
                engine::Device::Current().Restart();
            });
        });
    }
};

}  // namespace game
