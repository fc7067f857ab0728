#include "startup/installers/game_scene_installer.h"

#include "engine/container/container.h"
#include "startup/installers/commands_installer.h"
#include "startup/installers/features_installer.h"
#include "startup/installers/gameplay_installer.h"
#include "startup/installers/init_service_installer.h"
#include "startup/installers/systems_installer.h"
#include "ui/hud/hud_installer.h"
#include "ui/popups/date_question.h"
#include "ui/popups/failure_notice.h"
#include "ui/ui_installer.h"

namespace game {

void InstallGameScene(engine::Container& container) {
    InstallGameplay(container);
    InstallFeatures(container);
    InstallSystems(container);
    InstallCommands(container);
    InstallUi(container);
    InstallHud(container);
    container.Bind<SaveFailureNotice>().Eager();
    container.Bind<ServerSaveNotice>().Eager();
    container.Bind<DateQuestion>().Eager();
    InstallInitServices(container);
}

}  // namespace game
