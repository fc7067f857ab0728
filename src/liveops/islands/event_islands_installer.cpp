#include "liveops/islands/event_islands_installer.h"

#include "engine/container/container.h"
#include "liveops/islands/i_expeditions_book.h"
#include "liveops/islands/i_island_bridges.h"
#include "liveops/islands/i_live_ops_islands_service.h"

namespace game {

void InstallEventIslands(engine::Container& container) {
    container.Bind<NoLiveOpsIslands>().As<ILiveOpsIslandsService>();
    container.Bind<NoExpeditionsBook>().As<IExpeditionsBook>();
    container.Bind<NoIslandBridges>().As<IIslandBridges>();
}

}  // namespace game
