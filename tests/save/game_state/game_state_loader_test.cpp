/*
 * Checks how the loader merges a running level into its saved records and switches between levels.
 * Entities are marked in State.DirtyStates, and getting the data applies these marks to the
 * records and then clears them. Several tests therefore save once just to reach a clean state and
 * change something afterwards. Malformed sections must leave the levels already held unchanged.
 */
#include "engine/records/data_error.h"
#include "save/game_state/save_meta_loader.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/rewards/reward_object.h"
#include "support/engine_fixture.h"
#include "support/entity_world.h"

namespace game {
namespace {

class SavedLevels : public EngineTest, protected EntityWorld {
protected:
    SavedLevels() { Log.Take(); }

    // Saving changes the loader and clears the marks, so calling this matters even where the
    // result is dropped.
    PersistentGameStateData Save() { return engine::FromJson<PersistentGameStates>(Loader.GetData()).at(0); }
    std::string SavedEntities() {
        std::string text;
        for (const auto& record : Save().Entities) text += record.ToText() + " ";
        return text;
    }
};

// Both entities move without being marked. The bush is rewritten because its timer runs, while the
// berry keeps its old position in the save. The records don't follow the order of creation: the
// rewritten bush comes first.
TEST_F(SavedLevels, OnlyMarkedEntitiesAndRunningTimersAreRewritten) {
    EntityPtr berry = Add("berry_1", 1, 1);
    EntityPtr bush = Add("bush_berry_1_1", 2, 2);
    AddUpdatable(bush);
    EXPECT_FALSE(Loader.HasData());
    Save();
    berry->SetPosition({5, 5});
    bush->SetPosition({6, 6});
    EXPECT_EQ(SavedEntities(), "bush_berry_1_1[1] at (6:6) berry_1[0] at (1:1) ");
    EXPECT_TRUE(State.DirtyStates.List().empty());
}

// An Add for a saved entity must not double it. The removed berry ends with the mark Update, so
// the save has to notice that it is no longer in State.Entities. The third is marked only as
// updated and must still be written.
TEST_F(SavedLevels, NoOrderOfMarksDoublesAnEntityOrBringsOneBack) {
    EntityPtr stays = Add("berry_1");
    EntityPtr goes = Add("berry_2");
    Save();
    State.DirtyStates.Add(stays, EntityDirtyState::Add);
    std::erase(State.Entities, goes);
    State.DirtyStates.Add(goes, EntityDirtyState::Remove);
    State.DirtyStates.Add(goes, EntityDirtyState::Update);
    State.DirtyStates.Add(State.Entities.emplace_back(Creator.Create("berry_3", 0, 0)), EntityDirtyState::Update);
    EXPECT_EQ(SavedEntities(), "berry_1[0] at (0:0) berry_3[2] at (0:0) ");
    EXPECT_EQ(Log.Take(), "");
}

// Remove replaces the Add, so the save looks for a record that was never written and logs that.
// The second save is silent because the mark is gone.
TEST_F(SavedLevels, AnEntityThatCameAndWentBetweenTwoSavesIsReportedOnce) {
    State.DirtyStates.Add(Add("berry_1"), EntityDirtyState::Remove);
    State.Entities.clear();
    EXPECT_EQ(SavedEntities() + SavedEntities(), "");
    EXPECT_EQ(Log.Take(), "error: Missing entity data to remove: berry_1[0] [Collectable] at (0:0)\n");
}

// The worker of the missing entity is kept with the index -1, whereas its running timer is left
// out.
TEST_F(SavedLevels, WorkersOfAnEntityThatLeftAreSavedAsIdle) {
    EntityPtr gone = Add("bush_berry_1_1");
    AddWorker(gone);
    AddUpdatable(gone);
    AddWorker(Add("bush_berry_1_1"));
    std::erase(State.Entities, gone);
    PersistentGameStateData level = Save();
    ASSERT_EQ(level.Workers.size(), 2u);
    EXPECT_EQ(level.Workers[0].EntityIndex, -1);
    EXPECT_EQ(level.Workers[1].EntityIndex, 1);
    EXPECT_TRUE(level.Updatables.empty());
}

// Fixes the names, the order and the form of the members, since existing saves depend on them.
// Times are written as ticks and the view type as a number.
TEST_F(SavedLevels, TheSectionHasItsFormat) {
    State.TickTime = engine::DateTime(7);
    State.LastEnergyUpdateTime = engine::DateTime(8);
    State.RewardObjectIndex = 4;
    State.AreasToMigrate = {3};
    State.EntityMigrationRequests = {{"tree", true, 1, 2}};
    auto object = State.RewardObjects.emplace_back(std::make_shared<RewardObject>());
    object->Rewards = {{"Soft", 5}};
    object->StoredPosition = {1.5f, -2.5f};
    object->ViewType = RewardViewType::UFO;
    Add("chest_1", 2, 3);
    EXPECT_EQ(Loader.GetData(),
              R"([{"ID":"MainLevel","Tick":7,"EnergyUpdateTime":8,"EntityIndex":1,"RewardObjectIndex":4,"Entities":)"
              R"([{"Id":"chest_1","X":2,"Y":3,"IsActive":true,"Index":0,"Parameters":[{"Key":"Rewards","Value":""}]}],)"
              R"("Workers":[],"SuperWorkerTasks":[],"Updatables":[],"Areas":[],"RewardObjects":[{"Index":0,"Rewards":)"
              R"([{"ResourceID":"Soft","Amount":5}],"X":1.5,"Y":-2.5,"ViewType":1}],"AreasToMigrate":[3],)"
              R"("EntitiesToSpawn":[{"ID":"tree","RequireUnique":true,"X":1,"Y":2}]}])");
}

TEST_F(SavedLevels, TravelKeepsTheLevelThatWasLeft) {
    Add("berry_1");
    Save();
    Player.Data->MapLevelId = "ZooLevel";
    Loader.SetLevel("ZooLevel");
    EXPECT_FALSE(Loader.HasData());
    EXPECT_TRUE(State.Entities.empty());

    // Getting the data writes the new level as well, so both levels go through the text before the
    // player travels back.
    Loader.SetData(Loader.GetData());
    Player.Data->MapLevelId = "MainLevel";
    Loader.SetLevel("MainLevel");
    EXPECT_EQ(Loader.LevelData()->Entities.size(), 1u);
    EXPECT_TRUE(Loader.GetLevelData("ZooLevel")->Entities.empty());
}

// A null section changes nothing. A repeated or missing ID throws, and not even the first B, which
// is fine by itself, is taken over.
TEST_F(SavedLevels, ABadSectionLeavesTheLevelsAlone) {
    Loader.SetData(R"([{"ID":"A"}])");
    Loader.SetData("null");
    EXPECT_THROW(Loader.SetData(R"([{"ID":"B"},{"ID":"B"}])"), engine::DataError);
    EXPECT_THROW(Loader.SetData("[{}]"), engine::DataError);
    EXPECT_TRUE(Loader.GetLevelData("A"));
    EXPECT_FALSE(Loader.GetLevelData("B"));
}

// Unlike the levels, the meta data is reset by null and doesn't keep the 5.
TEST(SaveMeta, NullReadsAsVersionZero) {
    SaveMetaLoader meta;
    meta.SetData(R"({"SaveVersion":5})");
    EXPECT_EQ(meta.MetaData.SaveVersion, 5);
    meta.SetData("null");
    EXPECT_EQ(meta.GetData(), R"({"SaveVersion":0})");
}

}  // namespace
}  // namespace game
