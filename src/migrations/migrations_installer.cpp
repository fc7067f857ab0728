/*
 * Defines the chain of save conversions and binds it in the container. Chain() pairs each old
 * version with a name and a change function, and InstallMigrations turns each entry into a factory
 * for a MigrationStrategy. The steps share one logger, which is created first and resolved by its
 * id when a step is made.
 */
#include "migrations/migrations_installer.h"

#include "engine/container/container.h"
#include "framework/loggers/i_simple_logger.h"
#include "framework/loggers/logger_installer.h"
#include "migrations/migrations_info_provider.h"
#include "migrations/steps/steps.h"

using namespace engine;

namespace game {
namespace {

// Name is a view, and MigrationStrategy keeps it as a view too, so it must point to text that
// outlives the steps, such as the literals below.
struct ChainLink {
    int FromVersion;
    std::string_view Name;
    SaveChange Change;
};

// For a new format, add one line at the end. Never change a line that was released.
std::vector<ChainLink> Chain() {
    using namespace migration;
    // Does nothing but report success, so the version goes up and the sections keep their content.
    const SaveChange nothing = [](OldSave&) { return true; };
    // FromVersion runs from 0 to 49 without a gap, and each step leads to the next number, so a
    // save of version 47 passes through the last three entries and ends at 50. Calls such as
    // AddAreas(...) run while this list is built and return the function that changes the save
    // later. Steps can overlap: 6 adds area 15 to MainLevel and 12 asks for it again, which is
    // harmless because AddArea skips an index that exists.
    return {
        {0, "MigrationStrategy0", MoveLevelToMapLevel},
        {1, "MigrationStrategy1", AddAreas("MainLevel", {101, 102})},
        {2, "MigrationStrategy2", AddProductCounts},
        {3, "MigrationStrategy3", AddHarbor},
        {4, "MigrationStrategy4", RenameCharacterQuests},
        {5, "MigrationStrategy5", AddProductionSlots},
        {6, "MigrationStrategy6", AddAreas("MainLevel", {15, 16})},
        {7, "MigrationStrategy7", AddAreas("ZooLevel", {106})},
        {8, "MigrationStrategy8", RequireOffers},
        {9, "MigrationStrategy9", AddAirShips},
        {10, "MigrationStrategy10", AddSourcesToUpdatables},
        {11, "MigrationStrategy11", BindWorkersByIndex},
        {12, "MigrationStrategy12", AddTwistedPark},
        {13, "MigrationStrategy13", AddAreas("ZooLevel", {201, 202})},
        {14, "MigrationStrategy14", NameAirShips},
        {15, "MigrationStrategy15", AddAreas("ZooLevel", {107, 9})},
        {16, "MigrationStrategy16", JoinOfferTables},
        {17, "MigrationStrategy17", JoinLiveOps},
        {18, "MigrationStrategy18", AddAreas("MainLevel", {17, 18})},
        {19, "MigrationStrategy19", AddAreas("ZooLevel", {108, 109, 110, 10, 11, 12, 13})},
        {20, "MigrationStrategy20", GiveOffersTheirTypes},
        {21, "MigrationStrategy21", UpdateLottery},
        {22, "MigrationStrategy22_Zoo1", RemoveRetiredAnimals},
        {23, "MigrationStrategy23_Zoo2", RemoveRetiredAnimals},
        {24, "MigrationStrategy24", nothing},
        {25, "MigrationStrategy25", nothing},
        {26, "MigrationStrategy26", nothing},
        {27, "MigrationStrategy27_Zoo3", RenameZooChest("zoo_prize_chest_2", "aviary_chest")},
        {28, "MigrationStrategy28_Zoo3", RenameZooChest("aviary_chest", "zoo_prize_chest_2")},
        {29, "MigrationStrategy29", MarkPayer},
        {30, "MigrationStrategy30_NewZooAreas", AddAreas("ZooLevel", {111, 112, 113, 14, 15, 16})},
        {31, "MigrationStrategy31_SuperWorkerFactory", FinishExpiredFactories},
        {32, "MigrationStrategy32_SeasonalLiveops", FirstMapRework},
        {33, "MigrationStrategy33_GnomesAreas", AddAreas("MainLevel", {19, 20})},
        {34, "MigrationStrategy34_RemoveAviaryChest", RenameZooChest("aviary_chest", "zoo_prize_chest_2")},
        {35, "MigrationStrategy35_NewZooAreas", AddAreas("ZooLevel", {114, 115, 116, 17, 18, 19, 20})},
        {36, "MigrationStrategy36_MoveZooBoosters", MoveZooBoosters},
        {37, "MigrationStrategy37", nothing},
        {38, "MigrationStrategy38_Energy", SplitBonusEnergyByIsland},
        {39, "MigrationStrategy39_MapRework", SecondMapRework},
        {40, "MigrationStrategy40_Goods", RemoveRetiredGoods},
        {41, "MigrationStrategy41_AvairyRepair", RepairAviaries},
        {42, "MigrationStrategy42_ObsoleteEntities", MoveObsoleteEntities},
        {43, "MigrationStrategy43_MapRework_Quests", RenameFogQuests},
        {44, "MigrationStrategy44", nothing},
        {45, "MigrationStrategy45_StableTotemLevel", LowerStableTotem},
        {46, "MigrationStrategy46_MapRework2", ThirdMapRework},
        {47, "MigrationStrategy47_Leprechaun", AddLeprechaun},
        {48, "MigrationStrategy48_News", GatherNews},
        {49, "MigrationStrategy49_Ends", TellEndsAnew},
    };
}

}  // namespace

// Needs a container that has no other use for the logger id of the migrations, since the steps
// look their logger up by it.
void InstallMigrations(Container& container) {
    CreateLogger(container, MigrationStrategy::kLoggerId);
    container.Bind<MigrationsInfoProvider>();
    for (const ChainLink& link : Chain()) {
        // Captures the link by value, because the list from Chain() is gone after the loop, while
        // the factory stays in the container.
        auto make = [link](Container& services) {
            auto& logger = services.Resolve<ISimpleLogger>(MigrationStrategy::kLoggerId);
            return std::make_unique<MigrationStrategy>(link.FromVersion, link.Name, link.Change, logger);
        };
        // Every step is bound to the same interface, which is how MigrationsInfoProvider can
        // receive them together.
        container.Bind<IMigrationStrategy>(make).Eager();
    }
}

}  // namespace game
