#include "startup/installers/systems_installer.h"

#include <gtest/gtest.h>

#include <ranges>

#include "engine/strings/format.h"
#include "framework/utils/class_name.h"
#include "simulation/systems/bind_system.h"
#include "support/entity_game_fixture.h"

namespace game {
namespace {

// The order of a frame, on which the game's rules depend: each system with its order number, its time and its roles.
constexpr std::pair<const char*, const char*> kFrameOfSystems[] = {
    {"TickUpdateSystem", "-1 elapsed"},
    {"EnergyGeneratorSystem", "0 elapsed"},
    {"WorkerSystem", "0 elapsed"},
    {"HoldSystem", "0 frame"},
    {"EnergySystem", "0 elapsed"},
    {"SuperWorkerSystem", "0 frame"},
    {"ShopSystem", "0 elapsed"},
    {"QuestSystem", "0 frame cleanup"},
    {"MergeCancelSystem", "0 frame"},
    {"HarborSystem", "0 elapsed"},
    {"ManufacturingSystem", "0 elapsed"},
    {"QuickTapSystem", "0 frame"},
    {"AuxiliaryToolsMoveSystem", "5 frame"},
    {"FlyingOffersMoveSystem", "7 frame"},
    {"RemovingModeSystem", "7 frame"},
    {"RewardObjectsMoveSystem", "8 frame"},
    {"FloatingClickSystem", "8 frame"},
    {"PaidIslandAirShipsSystem", "9 elapsed"},
    {"LevelObjectClickSystem", "9 elapsed"},
    {"FloatingGiftsSystem", "9 frame cleanup"},
    {"ClickSystem", "9 frame cleanup"},
    {"MoveSystem", "10 frame cleanup fallback"},
    {"CameraMovementSystem", "11 frame"},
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
    {"PlayerAttentionSystem", "59 frame"},
    {"TutorialSystem", "60 elapsed"},
    {"TutorialFindSystem", "61 frame"},
    {"LessonReminderSystem", "62 frame"},
    {"SaveSystem", "100 elapsed"},
    {"WindowSystem", "150 frame"},
    {"ClickPostProcessSystem", "1000 frame"},
    {"MovePostProcessSystem", "1000 frame"},
    {"AssignSuperWorkerSystem", "1000 frame"},
    {"ObstructedEntitiesSystem", "1000 frame"},
    {"MapLoadingSystem", "1000 elapsed"},
    {"PositionDebugSystem", "1001000 elapsed"},
};

std::string TraitsOf(ISimulationSystem& system) {
    return engine::Format("{0} {1}{2}{3}{4}", system.Order(), system.RealtimeOnly() ? "frame" : "elapsed",
                          dynamic_cast<IInitSystem*>(&system) ? " init" : "",
                          dynamic_cast<ICleanupSystem*>(&system) ? " cleanup" : "",
                          dynamic_cast<IFallbackSystem*>(&system) ? " fallback" : "");
}

using SystemsInstaller = GameTest;

TEST_F(SystemsInstaller, PutsEverySystemInItsPlace) {
    EXPECT_TRUE(std::ranges::equal(SystemNames(), kFrameOfSystems | std::views::keys));
    const auto* row = std::begin(kFrameOfSystems);
    for (ISimulationSystem& system : Get<engine::Container>().ResolveAll<ISimulationSystem>()) {
        std::string name = ShortClassName(typeid(system));
        row = std::find_if(row, std::end(kFrameOfSystems), [&](const auto& listed) { return listed.first == name; });
        ASSERT_NE(row, std::end(kFrameOfSystems)) << name << " runs too late";
        EXPECT_EQ(TraitsOf(system), row->second) << name;
    }
}

TEST(ListedBindings, WhatHasNoPlaceOfItsOwnIsRefused) {
    constexpr std::string_view kNames[] = {"A", "B"};
    auto announce = [](engine::Container& container, const char* name) {
        AnnounceBinding(container, {"thing", name, [](engine::Container&) {}});
    };
    for (const char* second : {"Unlisted", "B"}) {
        engine::Container container;
        announce(container, "B");
        announce(container, second);
        EXPECT_THROW(BindInListedOrder(container, "thing", kNames), engine::ContainerError) << second;
    }
    engine::Container container;
    announce(container, "B");
    EXPECT_THROW(BindInListedOrder(container, "thing", kNames), engine::ContainerError) << "nobody binds A";
    announce(container, "A");
    BindInListedOrder(container, "thing", kNames);
    EXPECT_THROW(announce(container, "A"), engine::ContainerError);
}

}  // namespace
}  // namespace game
