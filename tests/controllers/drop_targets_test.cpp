#include "board/chains/entity_chain_service.h"
#include "board/moving/move_command.h"
#include "controllers/entity/move_actions.h"
#include "engine/strings/format.h"
#include "features/animals/aviaries/i_aviary_actions.h"
#include "features/buildings/i_house_actions.h"
#include "features/buildings/workers/i_worker_assignment_service.h"
#include "features/buildings/workers/worker_service.h"
#include "save/config/entities/building_configs.h"
#include "save/config/entities/character_configs.h"
#include "simulation/boosters/booster.h"
#include "simulation/boosters/i_entity_booster_service.h"
#include "simulation/components/building_components.h"
#include "simulation/components/item_components.h"
#include "simulation/entities/i_entity_creator.h"
#include "support/production_fixture.h"
#include "ui/hud/toasts/i_toasts.h"

namespace game {
namespace {

using engine::DoneTask;
using engine::Format;
using engine::Task;

// Notes who gets the drop.
struct DropTakers : IHouseActions, IAviaryActions, IEntityBoosterService {
    std::string Calls;

    Task<> AddPartToHouse(int x, int y) override { return Note(Format("part {0}:{1}", x, y)); }
    Task<> UpgradeHouse(int x, int y, int toX, int toY) override {
        return Note(Format("upgrade {0}:{1} {2}:{3}", x, y, toX, toY));
    }
    Task<> AddEntityToAviary(int x, int y, int toX, int toY, bool openWindow, bool requestConfirm) override {
        EXPECT_TRUE(openWindow && requestConfirm);
        return Note(Format("aviary {0}:{1} {2}:{3}", x, y, toX, toY));
    }
    void UseBooster(engine::Vector2Int) override { Calls += "general booster"; }
    void UseBooster(engine::Vector2Int cell, engine::Vector2Int to) override {
        Calls += Format("booster {0}:{1} {2}:{3}", cell.X, cell.Y, to.X, to.Y);
    }

    Task<> Note(const std::string& call) {
        Calls += call;
        return DoneTask();
    }
};

struct AimedBooster : Booster {
    using Booster::Booster;
    BoosterUsage Usage() const override { return BoosterUsage::Target; }
};

// No frames run after the set-up, so nothing tries to show or save the changes that the tests make to the items.
class DropTargets : public ProductionTest {
protected:
    void SetUp() override {
        ProductionTest::SetUp();
        Item = Put("berry_1", {6, 7});
        Target = Put("flower_1", kHere);
    }

    // Returns what the drop did. Takes back a move.
    std::string DropOn(Cell cell) {
        DropTakers takers;
        MoveActions actions(State(), Get<IEntityMap>(), Get<ICommandsProcessor>(), Get<WorkerService>(),
                            Get<IWorkerAssignmentService>(), takers, takers, takers, Get<EntityChainService>(),
                            Get<IToasts>());
        State().MovingEntity = Item;
        actions.Move(6, 7, cell.X, cell.Y).Forget();
        if (!std::exchange(State().MovingEntity, nullptr)) takers.Calls += ", taken";
        if (Item->Position() == Cell{6, 7}) return takers.Calls;
        Get<ICommandsProcessor>().Execute(MoveCommand{Item, 6, 7}).Forget();
        return takers.Calls + "moved";
    }

    EntityPtr Item, Target;
};

TEST_F(DropTargets, AHouseTakesItsPartsAndThenItsUpgrades) {
    static HouseRankUpgradeConfig upgrade;
    upgrade.ResourceIDs = {"berry_1"};
    RemoveEntity(Game, kHere);
    Target = Put("hut");
    Target->IsActive = false;
    auto& house = Target->Get<HouseComponent>();
    house.UpgradeConfig = &upgrade;
    house.MaxRank = 3;

    EXPECT_EQ(DropOn(kHere), "part 6:7, taken");
    Item->IsActive = false;
    EXPECT_EQ(DropOn(kHere), "moved");
    Item->IsActive = true;
    house.IsBuilt = true;
    EXPECT_EQ(DropOn(kHere), "moved");

    Target->IsActive = true;
    EXPECT_EQ(DropOn(kHere), "upgrade 6:7 6:6, taken");
    house.Rank = 2;
    EXPECT_EQ(DropOn(kHere), "moved");
    house.Rank = 1;
    upgrade.ResourceIDs = {"berry_2"};
    EXPECT_EQ(DropOn(kHere), "moved");
}

TEST_F(DropTargets, AnAviaryIsAskedAboutAnythingAndTheViewGoesBackMeanwhile) {
    Target->Components.Add<AviaryComponent>();
    EXPECT_EQ(DropOn(kHere), "aviary 6:7 6:6");
}

// Otherwise they would take the item that is on its cell.
TEST_F(DropTargets, NobodyTakesAnItemThatWaitsForRoom) {
    Target->Components.Add<AviaryComponent>();
    Item = Get<IEntityCreator>().Create("berry_1", 6, 7);
    State().Entities.push_back(Item);
    Get<IEntityMap>().PlaceObject(*Item, {6, 7}, true, true);
    EXPECT_EQ(DropOn(kHere), "moved");
}

TEST_F(DropTargets, OnlyATargetBoosterOnAnEntityIsUsed) {
    static const BoosterConfig config;
    Item->Type = EntityType::Booster;
    auto& booster = Item->Components.Add<BoosterComponent>().Booster;
    booster = std::make_shared<AimedBooster>(config);
    EXPECT_EQ(DropOn(kHere), "booster 6:7 6:6");
    EXPECT_EQ(DropOn(kThere), "moved");
    booster = std::make_shared<Booster>(config);
    EXPECT_EQ(DropOn(kHere), "moved");
}

}  // namespace
}  // namespace game
