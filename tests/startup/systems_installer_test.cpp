#include "startup/installers/systems_installer.h"

#include <gtest/gtest.h>

#include "engine/strings/format.h"

namespace game {
namespace {

// The frame as the game's rules rely on it: each system with its order, the time that it is given, and its roles.
constexpr std::pair<const char*, const char*> kFrameOfSystems[] = {
    {"TickUpdateSystem", "-1 elapsed"},
    {"EnergyGeneratorSystem", "0 elapsed"},
    {"WorkerSystem", "0 elapsed"},
    {"HoldSystem", "0 frame"},
    {"EnergySystem", "0 elapsed init"},
    {"SuperWorkerSystem", "0 frame"},
    {"ShopSystem", "0 elapsed init"},
    {"QuestSystem", "0 frame init cleanup"},
    {"MergeCancelSystem", "0 frame"},
    {"HarborSystem", "0 elapsed"},
    {"ManufacturingSystem", "0 elapsed init"},
    {"AuxiliaryToolsMoveSystem", "5 frame cleanup"},
    {"FlyingOffersMoveSystem", "7 frame"},
    {"RemovingModeSystem", "7 frame init"},
    {"RewardObjectsMoveSystem", "8 frame"},
    {"FloatingClickSystem", "8 frame"},
    {"PaidIslandAirShipsSystem", "9 elapsed"},
    {"LevelObjectClickSystem", "9 elapsed"},
    {"FloatingGiftsSystem", "9 frame cleanup"},
    {"ClickSystem", "9 frame cleanup"},
    {"MoveSystem", "10 frame cleanup fallback"},
    {"CameraMovementSystem", "11 frame init"},
    {"MoveVisualSystem", "11 frame"},
    {"SecondaryMovementSystem", "12 frame"},
    {"MergeVisualSystem", "19 frame"},
    {"MergeSystem", "20 frame init"},
    {"FlyingOffersAutoMovementSystem", "21 frame"},
    {"LiveOpsesUpdateSystem", "40 elapsed"},
    {"OffersUpdateSystem", "40 elapsed"},
    {"RateUsSystem", "40 elapsed"},
    {"BonusEnergyUpdateSystem", "40 elapsed"},
    {"VisualEntitySystem", "50 frame"},
    {"VisualObstructedEntitySystem", "50 frame"},
    {"RewardObjectVisualSystem", "50 frame"},
    {"HighlightSystem", "50 frame"},
    {"TwistedDailyRewardsSystem", "50 elapsed"},
    {"TemporaryEntitiesSystem", "50 elapsed"},
    {"VisualWorkerSystem", "51 elapsed"},
    {"TutorialSystem", "60 elapsed"},
    {"TutorialFindSystem", "61 frame"},
    {"SaveSystem", "100 elapsed"},
    {"WindowSystem", "150 frame"},
    {"ClickPostProcessSystem", "1000 frame"},
    {"MovePostProcessSystem", "1000 frame"},
    {"AssignSuperWorkerSystem", "1000 frame"},
    {"ObstructedEntitiesSystem", "1000 frame"},
    {"MapLoadingSystem", "1000 elapsed"},
    {"PositionDebugSystem", "1001000 elapsed"},
};

TEST(SystemsInstaller, ListsEverySystemInItsPlace) {
    std::vector<SystemSlot> systems = AllSystems();
    ASSERT_EQ(systems.size(), std::size(kFrameOfSystems));
    for (size_t i = 0; i < systems.size(); ++i) {
        const SystemSlot& system = systems[i];
        EXPECT_EQ(system.Name, kFrameOfSystems[i].first);
        if (!system.Bind) continue;
        std::string traits = engine::Format("{0} {1}{2}{3}{4}", system.Order, system.RealtimeOnly ? "frame" : "elapsed",
                                            system.IsInit ? " init" : "", system.IsCleanup ? " cleanup" : "",
                                            system.IsFallback ? " fallback" : "");
        EXPECT_EQ(traits, kFrameOfSystems[i].second) << system.Name;
    }
}

}  // namespace
}  // namespace game
