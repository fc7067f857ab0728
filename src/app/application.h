#pragma once

#include "engine/files/folder_lock.h"
#include "engine/host/engine.h"
#include "startup/network/server_option.h"

namespace game {

// One run of the game, from the loading screen on. Whoever makes it runs its frames.
class Application {
public:
    explicit Application(const engine::EngineOptions& options, const ServerOption& server = {});

private:
    engine::FolderLock _lock;  // two runs would overwrite each other's progress
    engine::Engine _engine;
};

}  // namespace game
