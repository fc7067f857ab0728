#include "startup/installers/gameplay_installer.h"

#include "board/board_installer.h"
#include "controllers/entity/entity_controller_installer.h"
#include "economy/economy_installer.h"
#include "engine/host/bind.h"
#include "features/buildings/workers/workers_installer.h"
#include "features/production/production_installer.h"
#include "map/map_installer.h"
#include "services/analytics/errors/command_exception_service.h"
#include "services/analytics/game/live_events_helper.h"
#include "services/analytics/game/scene_analytics_facts.h"
#include "services/audio/audio_service.h"
#include "services/audio/event_sounds.h"

using namespace engine;

namespace game {

void InstallGameplay(Container& container) {
    InstallMap(container);
    InstallBoard(container);
    InstallEconomy(container);
    InstallWorkers(container);
    InstallProduction(container);
    InstallEntityController(container);
    container.Bind<AudioService>().As<IInitializable>();
    container.Bind<EventSounds>().Eager();
    container.Bind<CommandExceptionService>().Eager();
    container.Bind<LiveEventsHelper>();
    container.Bind<SceneAnalyticsFacts>().As<IAnalyticsFacts>();
}

}  // namespace game
