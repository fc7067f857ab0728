#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "map/camera/camera_movement_processor.h"
#include "map/camera/camera_root.h"
#include "save/game_state/i_game_state_loader.h"
#include "save/game_state/persistent_game_state_data.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/game_state.h"
#include "startup/application_entry.h"
#include "support/game_fixture.h"

namespace game {
namespace {

class LevelLoading : public GameTest {
protected:
    // Changes the level's record like a migration, and loads the level from it like a travel.
    void ReloadWith(engine::FunctionRef<void(PersistentGameStateData&)> change) {
        Game.Wait(1);
        change(*Get<IGameStateLoader>().LevelData());
        Get<IGameStateLoader>().SetLevel("MainLevel");
        Get<ApplicationEntry>().Release().Forget();
        Get<ApplicationEntry>().Init().Forget();
        Game.Frames(2);
    }
    // The number of logged errors with this text. They are expected, so they are removed from the list.
    size_t TakeErrors(std::string_view text) {
        return std::erase_if(Game.Errors, [text](const std::string& error) { return engine::Contains(error, text); });
    }
    int64_t Count(std::string_view id) {
        engine::Json count = StateOf(Game)["count"][id];
        return count.IsNull() ? 0 : count.AsInteger();
    }
    void RestartWithCamera(std::string_view progressType, std::string_view zooms, std::string_view id = "MainLevel") {
        Content.Write("settings/CameraMapLevelSettings.xml",
                      engine::Format(R"(<CameraMapLevelSettings><MapLevelSettings><Level Id="{0}">
                          <Settings ZoomProgressType="{1}" DefaultPosition="21.7 0"><ZoomParameters>{2}</ZoomParameters>
                          </Settings></Level></MapLevelSettings></CameraMapLevelSettings>)",
                                     id, progressType, zooms));
        Game.Restart();
    }
};

TEST_F(LevelLoading, AnAreaToMigrateGetsItsItemsAgainOnce) {
    RemoveEntity(Game, {6, 1});
    ReloadWith([](PersistentGameStateData& level) {
        std::erase_if(level.Entities,
                      [](const auto& entity) { return entity.Y < 4 && entity.X >= 4 && entity.X < 10; });
        level.AreasToMigrate = {2};
    });
    EXPECT_EQ(TakeErrors("[Map migration] Creating entity "), 7u);
    EXPECT_EQ(EntityIdAt(Game, {6, 1}), "flower_1");

    int64_t flowers = Count("flower_1");
    SetCurrency(Game, "Soft", 1);  // for a save
    Game.Restart();
    EXPECT_EQ(Count("flower_1"), flowers);
    EXPECT_EQ(EntityIdAt(Game, {6, 1}), "flower_1");
}

TEST_F(LevelLoading, RequestedItemsComeOnceAndAUniqueOneNotTwice) {
    ReloadWith([](PersistentGameStateData& level) {
        level.EntitiesToSpawn = {{"well_wish_1", true, 6, 6}, {"berry_5", true, 7, 5}};
    });
    EXPECT_EQ(TakeErrors("Entity with id well_wish_1 already exists: "), 1u);
    EXPECT_EQ(TakeErrors("Registered displaced entity"), 1u);
    TakeErrors("[Map migration]");
    for (int start = 0; start < 2; ++start) {
        EXPECT_EQ(Count("well_wish_1"), 1);
        EXPECT_EQ(Count("berry_5"), 1);
        EXPECT_EQ(EntityIdAt(Game, {7, 5}), "Soft_1");
        SetCurrency(Game, "Soft", start);
        Game.Restart();
    }
}

TEST_F(LevelLoading, TwoItemsWithOneIndexAreLoggedOnceAndBothKept) {
    PutEntity(Game, {6, 4}, "berry_1");
    PutEntity(Game, {6, 5}, "flower_1");
    ReloadWith([](PersistentGameStateData& level) { level.Entities.back().Index = level.Entities.end()[-2].Index; });
    EXPECT_EQ(TakeErrors("Found entity with same Index. Entity1: "), 2u);

    RemoveEntity(Game, {6, 5});
    SetCurrency(Game, "Soft", 1);  // for a save
    Game.Wait(1);
    Game.Restart();
    EXPECT_EQ(EntityIdAt(Game, {6, 4}), "berry_1");
    EXPECT_EQ(EntityIdAt(Game, {6, 5}), "none");
}

TEST_F(LevelLoading, ALostCounterGivesNoItemTheIndexOfAnother) {
    ReloadWith([](PersistentGameStateData& level) { level.EntityIndex = 0; });
    for (int y = 4; y < 7; ++y) PutEntity(Game, {6, y}, "berry_1");
    std::string before = DescribeBoard(Game);
    SetCurrency(Game, "Soft", 1);  // for a save
    for (int start = 0; start < 2; ++start) {
        Game.Wait(1);
        Game.Restart();
        EXPECT_EQ(DescribeBoard(Game), before);
    }
}

TEST_F(LevelLoading, ASavedTimerOnNoEntityIsSkipped) {
    ReloadWith([](PersistentGameStateData& level) { level.Updatables.emplace_back(); });
    EXPECT_FALSE(Get<ApplicationEntry>().HasLoadingFailed());
    EXPECT_TRUE(Get<GameState>().Updatables().empty());
}

TEST_F(LevelLoading, AHalfBuiltLevelIsNeverSaved) {
    engine::Json before = StateOf(Game);
    ReloadWith([](PersistentGameStateData& level) { level.Areas.push_back({.Index = 99}); });
    EXPECT_TRUE(Get<ApplicationEntry>().HasLoadingFailed());
    EXPECT_GE(TakeErrors("Config not found for area 99"), 1u);
    Get<GameState>().IsDirty = true;
    Game.Wait(3);
    Game.Quit();
    Game.Errors.clear();

    Game.Restart();
    EXPECT_EQ(StateOf(Game)["areas"].ToText(), before["areas"].ToText());
    EXPECT_EQ(StateOf(Game)["entities"].AsList().size(), before["entities"].AsList().size());
}

TEST_F(LevelLoading, TheCameraTakesTheLastZoomThatThePlayerHasReached) {
    constexpr char kZooms[] = R"(<Zoom Value="1" DefaultZoom="12" MinZoom="9" MaxZoom="22"/>
                                 <Zoom Value="2" DefaultZoom="14" MinZoom="9" MaxZoom="22"/>
                                 <Zoom Value="9" DefaultZoom="18" MinZoom="9" MaxZoom="22"/>)";
    Get<MapLevelDataProvider>().Data->Level = 3;
    SetCurrency(Game, "Soft", 1);
    for (auto [progressType, zoom] : {std::pair("Level", 14), std::pair("AreaIndex", 12)}) {
        RestartWithCamera(progressType, kZooms);
        EXPECT_FLOAT_EQ(Get<CameraRoot>().MovementProcessor->GetCameraHeight(), zoom) << progressType;
    }
}

TEST_F(LevelLoading, WithoutCameraSettingsTheGameStillStarts) {
    RestartWithCamera("Level", "", "ZooLevel");
    Game.Wait(1);
    EXPECT_EQ(TakeErrors("CameraInitializer"), 2u);
    EXPECT_TRUE(Get<ApplicationEntry>().IsInGame());
}

}  // namespace
}  // namespace game
