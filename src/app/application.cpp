#include "app/application.h"

#include "engine/host/scene_loader.h"
#include "startup/installers/game_scene_installer.h"
#include "startup/installers/project_installer.h"
#include "startup/scene_names.h"

namespace game {

Application::Application(const engine::EngineOptions& options, const ServerOption& server)
    : _lock(options.DataFolder), _engine(options) {
    InstallProject(_engine.Project());
    server.ApplyTo(_engine.Project());
    _engine.Loader().SetInstaller(kGameScene, InstallGameScene);
    _engine.Project().Start();
    _engine.Loader().LoadNow(kBootScene);
}

}  // namespace game
