#include "migrations/migrations_installer.h"

#include "engine/container/container.h"
#include "framework/loggers/i_simple_logger.h"
#include "framework/loggers/logger_installer.h"
#include "migrations/migrations_info_provider.h"
#include "migrations/steps/steps.h"

using namespace engine;

namespace game {
namespace {

struct ChainLink {
    int FromVersion;
    SaveChange Change;
};

// A new format is one more line at the end. A line that has been released never changes.
std::vector<ChainLink> Chain() {
    using namespace migration;
    const SaveChange nothing = [](OldSave&) { return true; };
    return {
        {0, MoveLevelToMapLevel},
        {1, AddAreas("MainLevel", {101, 102})},
        {2, AddProductCounts},
        {3, AddHarbor},
        {4, RenameCharacterQuests},
        {5, AddProductionSlots},
        {6, AddAreas("MainLevel", {15, 16})},
        {7, AddAreas("ZooLevel", {106})},
        {8, RequireOffers},
        {9, AddAirShips},
        {10, AddSourcesToUpdatables},
        {11, BindWorkersByIndex},
        {12, AddTwistedPark},
        {13, AddAreas("ZooLevel", {201, 202})},
        {14, NameAirShips},
        {15, AddAreas("ZooLevel", {107, 9})},
        {16, JoinOfferTables},
        {17, JoinLiveOps},
        {18, AddAreas("MainLevel", {17, 18})},
        {19, AddAreas("ZooLevel", {108, 109, 110, 10, 11, 12, 13})},
        {20, GiveOffersTheirTypes},
        {21, UpdateLottery},
        {22, RemoveRetiredAnimals},
        {23, RemoveRetiredAnimals},
        {24, nothing},
        {25, nothing},
        {26, nothing},
        {27, RenameZooChest("zoo_prize_chest_2", "aviary_chest")},
        {28, RenameZooChest("aviary_chest", "zoo_prize_chest_2")},
        {29, MarkPayer},
        {30, AddAreas("ZooLevel", {111, 112, 113, 14, 15, 16})},
        {31, FinishExpiredFactories},
        {32, FirstMapRework},
        {33, AddAreas("MainLevel", {19, 20})},
        {34, RenameZooChest("aviary_chest", "zoo_prize_chest_2")},
        {35, AddAreas("ZooLevel", {114, 115, 116, 17, 18, 19, 20})},
        {36, MoveZooBoosters},
        {37, nothing},
        {38, SplitBonusEnergyByIsland},
        {39, SecondMapRework},
        {40, RemoveRetiredGoods},
        {41, RepairAviaries},
        {42, MoveObsoleteEntities},
        {43, RenameFogQuests},
        {44, nothing},
        {45, LowerStableTotem},
        {46, ThirdMapRework},
        {47, AddLeprechaun},
    };
}

}  // namespace

void InstallMigrations(Container& container) {
    CreateLogger(container, MigrationStrategy::kLoggerId);
    container.Bind<MigrationsInfoProvider>();
    for (const ChainLink& link : Chain()) {
        auto make = [link](Container& services) {
            auto& logger = services.Resolve<ISimpleLogger>(MigrationStrategy::kLoggerId);
            return std::make_unique<MigrationStrategy>(link.FromVersion, link.Change, logger);
        };
        container.Bind<IMigrationStrategy>(make).Eager();
    }
}

}  // namespace game
