#include "startup/installers/systems_installer.h"

#include "board/camera/camera_movement_system.h"
#include "board/camera/secondary_movement_system.h"
#include "board/clicks/click_post_process_system.h"
#include "board/clicks/click_system.h"
#include "board/clicks/hold_system.h"
#include "board/clicks/level_object_click_system.h"
#include "board/merging/merge_system.h"
#include "board/merging/merge_visual_system.h"
#include "board/moving/move_post_process_system.h"
#include "board/moving/move_system.h"
#include "board/moving/move_visual_system.h"
#include "board/rewards/reward_objects_move_system.h"
#include "economy/energy/energy_system.h"
#include "simulation/boosters/boosters_installer.h"
#include "simulation/settings/system_settings_installer.h"
#include "simulation/simulation_installer.h"
#include "simulation/systems/map_loading_system.h"
#include "simulation/systems/obstructed_entities_system.h"
#include "simulation/systems/save_system.h"
#include "simulation/systems/temporary_entities_system.h"
#include "simulation/systems/tick_update_system.h"
#include "simulation/visual_systems/highlight_system.h"
#include "simulation/visual_systems/reward_object_visual_system.h"
#include "simulation/visual_systems/visual_entity_system.h"
#include "simulation/visual_systems/visual_obstructed_entity_system.h"
#include "simulation/visual_systems/window_system.h"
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
        System<HoldSystem>(),
        System<EnergySystem>(),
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
        System<RewardObjectsMoveSystem, IRewardObjectLimiter>(),
        Gap("FloatingClickSystem"),
        Gap("PaidIslandAirShipsSystem"),
        System<LevelObjectClickSystem, ILevelObjectClickLimiter>(),
        Gap("FloatingGiftsSystem"),
        System<ClickSystem, IClickLimiter, IClickOverrider>(),
        System<MoveSystem, IMovementInitializer>(),
        System<CameraMovementSystem, ICameraMovementLimiter>(),
        System<MoveVisualSystem>(),
        System<SecondaryMovementSystem, ICameraMovementLimiter>(),
        System<MergeVisualSystem>(),
        System<MergeSystem, IMergeProcessor>(),
        Gap("FlyingOffersAutoMovementSystem"),

        // events and offers
        Gap("LiveOpsesUpdateSystem"),
        Gap("OffersUpdateSystem"),
        Gap("RateUsSystem"),
        Gap("BonusEnergyUpdateSystem"),

        // the picture catches up
        System<VisualEntitySystem>(),
        System<VisualObstructedEntitySystem>(),
        System<RewardObjectVisualSystem>(),
        System<HighlightSystem>(),
        Gap("TwistedDailyRewardsSystem"),
        System<TemporaryEntitiesSystem>(),
        System<VisualWorkerSystem>(),

        // the end of the frame
        Gap("TutorialSystem"),
        Gap("TutorialFindSystem"),
        System<SaveSystem>(),
        System<WindowSystem>(),
        System<ClickPostProcessSystem>(),
        System<MovePostProcessSystem>(),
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
