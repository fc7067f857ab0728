#include "startup/installers/systems_installer.h"

#include "simulation/boosters/boosters_installer.h"
#include "simulation/settings/system_settings_installer.h"
#include "simulation/simulation_installer.h"
#include "simulation/systems/bind_system.h"

namespace game {
namespace {

// Every system of the game, in the order in which they run. Each feature binds its own with BindSystem.
constexpr std::string_view kSystems[] = {
    // time and timers
    "TickUpdateSystem",
    "EnergyGeneratorSystem",
    "WorkerSystem",
    "HoldSystem",
    "EnergySystem",
    "SuperWorkerSystem",
    "ShopSystem",
    "QuestSystem",
    "MergeCancelSystem",
    "HarborSystem",
    "ManufacturingSystem",

    // the finger: whoever comes first may take the tap
    "QuickTapSystem",
    "AuxiliaryToolsMoveSystem",
    "FlyingOffersMoveSystem",
    "RemovingModeSystem",
    "RewardObjectsMoveSystem",
    "FloatingClickSystem",
    "PaidIslandAirShipsSystem",
    "LevelObjectClickSystem",
    "FloatingGiftsSystem",
    "ClickSystem",
    "MoveSystem",
    "CameraMovementSystem",
    "MoveVisualSystem",
    "SecondaryMovementSystem",
    "MergeVisualSystem",
    "MergeSystem",
    "FlyingOffersAutoMovementSystem",

    // events and offers
    "LiveOpsesUpdateSystem",
    "OffersUpdateSystem",
    "RateUsSystem",
    "BonusEnergyUpdateSystem",

    // the picture catches up
    "VisualEntitySystem",
    "VisualObstructedEntitySystem",
    "RewardObjectVisualSystem",
    "HighlightSystem",
    "TwistedDailyRewardsSystem",
    "TemporaryEntitiesSystem",
    "VisualWorkerSystem",

    // the end of the frame
    "PlayerAttentionSystem",
    "TutorialSystem",
    "TutorialFindSystem",
    "LessonReminderSystem",
    "SaveSystem",
    "WindowSystem",
    "ClickPostProcessSystem",
    "MovePostProcessSystem",
    "AssignSuperWorkerSystem",
    "ObstructedEntitiesSystem",
    "MapLoadingSystem",
    "PositionDebugSystem",
};

}  // namespace

std::span<const std::string_view> SystemNames() { return kSystems; }

void InstallSystems(engine::Container& container) {
    InstallSystemSettings(container);
    InstallEntities(container);
    InstallBoosters(container);
    InstallSimulationSystems(container);
    BindInListedOrder(container, kSystemKind, kSystems);
    InstallSimulationService(container);
}

}  // namespace game
