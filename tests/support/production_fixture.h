/*
 * Runs the real game on an empty board with producers whose costs, times and results are known.
 * SetUp puts the extra kinds into the shipped config, writes it to the game's content, restarts
 * the game and clears the board. A test then puts entities on cells, acts through the entity
 * controller, moves the clock and reads the state. The helpers run the frames that an action or a
 * jump in time needs, so a test can check the result right after them.
 */
#pragma once

#include <algorithm>

#include "controllers/i_entity_controller.h"
#include "framework/commands/i_commands_processor.h"
#include "framework/events/i_event_router.h"
#include "map/i_entity_map.h"
#include "save/config/entities/game_entity_config.h"
#include "save/config/world/map_configs.h"
#include "save/wallet/i_wallet.h"
#include "simulation/components/producer_components.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/workers/worker_group.h"
#include "support/game/board_stage.h"
#include "support/game_fixture.h"
#include "support/shipped_config.h"

// Producers with fixed results. They use pictures of the first island.
inline constexpr char kProductionKinds[] = R"([
{"$type": "RewardUnitConfig", "Id": "two_berries", "TotalCounts": [2], "TotalWeights": [1], "Items": ["berry_1"], "ItemWeights": [1]},
{"$type": "RewardUnitConfig", "Id": "one_flower", "TotalCounts": [1], "TotalWeights": [1], "Items": ["flower_1"], "ItemWeights": [1]},
{"$type": "SourceLevelConfig", "Id": "harvest", "Rewards": ["two_berries", "one_flower"]},
{"$type": "ResourceSourceConfig", "Id": "tree_pine_1_1", "VisualPath": "Entities/bush_berry_1_1", "WorkersCount": 1,
 "LevelConfigs": ["harvest", "harvest"], "ResourceCostIDs": ["MainEnergy", "MainEnergy"], "ResourceCostValues": ["4", "6"],
 "ProductionTimes": [3600, 100], "Experiences": [0, 0]},
{"$type": "ResourceSourceConfig", "Id": "tree_oak_1_1", "VisualPath": "Entities/bush_berry_1_1", "WorkersCount": 2, "LevelConfigs": ["harvest"],
 "ResourceCostIDs": ["MainEnergy"], "ResourceCostValues": ["1"], "ProductionTimes": [60], "Experiences": [0]},
{"$type": "ResourceSourceConfig", "Id": "tree_sapling_1_1", "VisualPath": "Entities/bush_berry_1_1", "WorkersCount": 1, "MergedID": "tree_pine_1_1",
 "LevelConfigs": ["harvest"], "ResourceCostIDs": ["MainEnergy"], "ResourceCostValues": ["1"], "ProductionTimes": [60], "Experiences": [0]},
{"$type": "ResourceSourceConfig", "Id": "altar_stone_1_1", "VisualPath": "Entities/bush_berry_1_1", "LevelConfigs": ["harvest"],
 "ResourceCostIDs": ["wand_1"], "ResourceCostValues": ["5"], "ProductionTimes": [60], "Experiences": [0]},
{"$type": "ProductSourceConfig", "Id": "field", "VisualPath": "Entities/flower_1", "LevelConfigs": ["harvest", "harvest", "harvest"],
 "ResourceCostIDs": ["MainEnergy", "MainEnergy", "MainEnergy"], "ResourceCostValues": ["1", "2", "3"],
 "ProductionTimes": [10, 20, 30], "Experiences": [0, 0, 0]},
{"$type": "MainLiveOpsResourceSourceConfig", "Id": "tree_brief_1_1", "VisualPath": "Entities/flower_1", "Lifetime": 600,
 "LevelConfigs": ["harvest"], "ResourceCostIDs": ["MainEnergy"], "ResourceCostValues": ["1"], "ProductionTimes": [60], "Experiences": [0]},
{"$type": "StubConfig", "Id": "site", "VisualPath": "Entities/flower_1", "ActivationTime": 30, "ActivationResource": "Workers"},
{"$type": "StubConfig", "Id": "big_site", "VisualPath": "Entities/flower_1", "ActivationTime": 300, "ActivationResource": "Workers"},
{"$type": "StubConfig", "Id": "paid_site", "VisualPath": "Entities/flower_1", "ActivationTime": 30,
 "ActivationResource": "Hard", "ActivationResourceCost": 3},
{"$type": "HouseConfig", "Id": "hut", "VisualPath": "Entities/flower_1", "PartID": "berry_1"},
{"$type": "SuperWorkerConfig", "Id": "super", "VisualPath": "Entities/flower_1", "Duration": 100, "Reward": "chest_1"},
{"$type": "UniversalMergeEntityConfig", "Id": "joker", "VisualPath": "Entities/flower_1"},
{"$type": "AutoCollectableConfig", "Id": "wheat", "VisualPath": "Entities/flower_1", "ResourceID": "Soft", "Count": 2},
{"$type": "FixedCollectionConfig", "Id": "parcel", "VisualPath": "Entities/chest_1",
 "ResourceIDs": ["berry_1", "flower_1"], "ResourceValues": [3, 2]},
{"$type": "StaticObjectConfig", "Id": "boulder", "VisualPath": "Entities/flower_1", "SizeX": 2, "SizeY": 2},
{"$type": "StaticObjectConfig", "Id": "pebble", "VisualPath": "Entities/flower_1"}
])";

// The first island with those kinds in its config, also after a restart. Its open cells (4:4 to 9:9) are empty.
class ProductionTest : public GameTest {
protected:
    using Cell = engine::Vector2Int;
    // Both cells lie inside the open area and are two apart on each axis, so they are not
    // neighbours.
    static constexpr Cell kHere{6, 6};
    static constexpr Cell kThere{8, 8};

    // SetUp takes no arguments, so a derived fixture passes its number of workers here, and SetUp
    // writes it into the config later.
    explicit ProductionTest(int workerCount = 0) : _workerCount(workerCount) {}

    void SetUp() override {
        // Each reward unit among these kinds has one possible count and one possible item, so a
        // draw leaves nothing to chance: "harvest" gives two berry_1 and one flower_1.
        game::ConfigRecords records = ShippedConfigWith(kProductionKinds);
        for (const auto& record : records) {
            // Changes all map levels, not just the first island, and does so before the records
            // are written, so the number also holds after RestartAfter.
            if (auto* level = dynamic_cast<game::MapLevelConfig*>(record.get())) level->WorkerCount = _workerCount;
            // The kinds above have no icon, so they borrow the flower's picture and name. The test
            // is on the icon alone: a shipped entity without one is changed too, and loses any
            // name it had.
            if (auto* kind = dynamic_cast<game::GameEntityConfig*>(record.get()); kind && kind->IconPath.empty()) {
                kind->IconPath = "items/flower_1";
                kind->Name = "item_flower_1";
            }
        }
        // The restart below reads this file, so it has to be written first. Clearing comes last,
        // as it works on the board of the restarted game.
        Content.Write("BinConfigs/config.bin", game::ConfigSerializer::Serialize(records));
        Game.Restart();
        ClearBoard(Game);
    }

    game::GameState& State() { return Get<game::GameState>(); }
    game::IEntityController& Actions() { return Get<game::IEntityController>(); }
    game::EntityPtr At(Cell cell) { return Get<game::IEntityMap>().GetEntityOnCell(cell); }
    // The cell must hold an entity that has a timer; the pointer from At is used unchecked.
    game::IUpdatableEntity& TimerAt(Cell cell) { return At(cell)->Get<game::IUpdatableEntity>(); }
    game::EntityPtr Put(std::string_view id, Cell cell = kHere) { return PutEntity(Game, cell, id); }
    int Energy() { return Held("MainEnergy"); }

    // Counts only entities that the player can use.
    int Count(std::string_view id) {
        return std::ranges::count_if(State().Entities,
                                     [id](const auto& entity) { return entity->Id() == id && entity->IsAvailable(); });
    }

    // Runs a frame, which also saves. An error of the action is logged and so fails the test.
    void Run(engine::Task<> action) {
        // Nobody waits for the task, so an exception does not reach the test directly. What the
        // action has not done after one frame needs more frames from the test.
        action.Forget();
        Game.Frames(1);
    }
    void Start(Cell cell = kHere) { Run(Actions().StartProducing(cell.X, cell.Y)); }
    void Finish(Cell cell = kHere) { Run(Actions().FinishProducing(cell.X, cell.Y)); }
    void Drop(Cell from, Cell to) { Run(Actions().Move(from.X, from.Y, to.X, to.Y)); }

    // Time jumps in one step while the game is running, and the frames after it let the game
    // react. Compare RestartAfter, where the time passes with no game running.
    void Skip(double seconds) {
        Game.Clock.Move(engine::TimeSpan::FromSeconds(seconds));
        Game.Frames(2);
    }
    void RestartAfter(double seconds) {
        // The order matters: the game quits at the old time and starts at the new one, so it has
        // to work out from the save what happened in between.
        Game.Quit();
        Game.Clock.Move(engine::TimeSpan::FromSeconds(seconds));
        Game.Restart();
        Game.Frames(2);
    }

    // Fills the board with pebbles, so that only this many cells stay free.
    void FillBoard(int free = 0) {
        // Starts with the empty cell nearest to kHere and works outwards. With five empty cells,
        // FillBoard(2) puts three pebbles; with two or fewer it puts none. The count is read again
        // each time, as every pebble lowers it.
        auto& map = Get<game::IEntityMap>();
        while (map.GetEmptyCellCount() > free) Put("pebble", map.GetClosestEmptyCellIndex(kHere).value());
    }
    // Undoes part of FillBoard. At least this many pebbles must be on the board. Each round
    // searches the entities afresh, so no iterator is kept across a removal, and which cells
    // become free follows the order of the entities, not their place.
    void FreeCells(int count) {
        for (int i = 0; i < count; ++i) {
            RemoveEntity(Game, (*std::ranges::find(State().Entities, "pebble", &game::GameEntity::Id))->Position());
        }
    }

    // "berry_1 2, flower_1 1"
    static std::string Listed(const game::RewardEntries& rewards) {
        // Keeps the order of the rewards and does not add up equal ids, so a test that compares
        // the text also checks the order.
        std::string text;
        for (const auto& reward : rewards)
            text += (text.empty() ? "" : ", ") + reward.ResourceID + " " + std::to_string(reward.Amount);
        return text;
    }
    std::string RewardsAt(Cell cell) { return Listed(At(cell)->Get<game::IHasRewards>().Rewards); }

    // Whether there was an error with that text. It then doesn't fail the test any more.
    bool TakeError(std::string_view text) {
        // Removes all errors that contain the text, not just the first. A second call with the
        // same text is therefore false until a new one is logged.
        return std::erase_if(Game.Errors, [text](const std::string& error) { return error.find(text) != error.npos; }) >
               0;
    }

private:
    const int _workerCount;
};
