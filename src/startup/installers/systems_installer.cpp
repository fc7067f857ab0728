#include "startup/installers/systems_installer.h"

#include "simulation/boosters/boosters_installer.h"
#include "simulation/settings/system_settings_installer.h"
#include "simulation/simulation_installer.h"
#include "simulation/systems/map_loading_system.h"
#include "simulation/systems/obstructed_entities_system.h"
#include "simulation/systems/save_system.h"
#include "simulation/systems/temporary_entities_system.h"
#include "simulation/systems/tick_update_system.h"
#include "simulation/workers/assign_super_worker_system.h"
#include "simulation/workers/super_worker_system.h"
#include "simulation/workers/visual_worker_system.h"
#include "simulation/workers/worker_system.h"

namespace game {

std::vector<SystemSlot> AllSystems() {
    return {
        // time and timers
        System<TickUpdateSystem>(),
        Gap("EnergyGeneratorSystem"),
        System<WorkerSystem>(),
        Gap("HoldSystem"),
        Gap("EnergySystem"),
        System<SuperWorkerSystem>(),
        Gap("ShopSystem"),
        Gap("QuestSystem"),
        Gap("MergeCancelSystem"),
        Gap("HarborSystem"),
        Gap("ManufacturingSystem"),

        // the finger: whoever comes first may take the tap
        Gap("AuxiliaryToolsMoveSystem"),
        Gap("FlyingOffersMoveSystem"),
        Gap("RemovingModeSystem"),
        Gap("RewardObjectsMoveSystem"),
        Gap("FloatingClickSystem"),
        Gap("PaidIslandAirShipsSystem"),
        Gap("LevelObjectClickSystem"),
        Gap("FloatingGiftsSystem"),
        Gap("ClickSystem"),
        Gap("MoveSystem"),
        Gap("CameraMovementSystem"),
        Gap("MoveVisualSystem"),
        Gap("SecondaryMovementSystem"),
        Gap("MergeVisualSystem"),
        Gap("MergeSystem"),
        Gap("FlyingOffersAutoMovementSystem"),

        // events and offers
        Gap("LiveOpsesUpdateSystem"),
        Gap("OffersUpdateSystem"),
        Gap("RateUsSystem"),
        Gap("BonusEnergyUpdateSystem"),

        // the picture catches up
        Gap("VisualEntitySystem"),
        Gap("VisualObstructedEntitySystem"),
        Gap("RewardObjectVisualSystem"),
        Gap("HighlightSystem"),
        Gap("TwistedDailyRewardsSystem"),
        System<TemporaryEntitiesSystem>(),
        System<VisualWorkerSystem>(),

        // the end of the frame
        Gap("TutorialSystem"),
        Gap("TutorialFindSystem"),
        System<SaveSystem>(),
        Gap("WindowSystem"),
        Gap("ClickPostProcessSystem"),
        Gap("MovePostProcessSystem"),
        System<AssignSuperWorkerSystem>(),
        System<ObstructedEntitiesSystem>(),
        System<MapLoadingSystem>(),
        Gap("PositionDebugSystem"),
    };
}

void InstallSystems(engine::Container& container) {
    InstallSystemSettings(container);
    InstallEntities(container);
    InstallBoosters(container);
    for (const SystemSlot& system : AllSystems()) {
        if (system.Bind) system.Bind(container);
    }
    InstallSimulationService(container);
}

}  // namespace game
