/*
 * Builds a small map from text and wires up just enough services to place entities on it and, on
 * demand, to show it. The constructor fills the world's state with areas and then creates the
 * level from this state and the layout, so the members depend on their order of declaration. Put
 * and UncoverAll work on that level directly. CreateView adds the camera and the bindings that the
 * view's templates need, and then initialises the view with the same level.
 */
#pragma once

#include <map>

#include "engine/resources/resources.h"
#include "engine/strings/strings.h"
#include "framework/commands/i_commands_processor.h"
#include "liveops/twisted_park/map/twisted_island_visual.h"
#include "map/areas/unlock_schemes.h"
#include "map/camera/camera_root.h"
#include "map/grid/level.h"
#include "map/levels/level_layout.h"
#include "map/levels/map_config.h"
#include "map/obstructed_entities_service.h"
#include "map/view/areas/area_bubble_factory.h"
#include "map/view/areas/level_area_view.h"
#include "map/view/level_view.h"
#include "map/view/scenery/striking_clock.h"
#include "save/sections/map_level_data_provider.h"
#include "save/sections/obstructed_map_objects_data.h"
#include "simulation/settings/game_ui_settings.h"
#include "simulation/views/level_object_view.h"
#include "support/entity_world.h"

// A layout from rows of signs: a digit is land of that area, "~" is water.
inline game::LevelConfig LayoutOf(std::vector<std::string> rows) {
    game::LevelLayout layout;
    layout.Id = "MainLevel";
    layout.Template = engine::TemplateRef("Levels/MainLevel");
    layout.Rows = std::move(rows);
    // Water needs an area as well and is counted to area 1, but can't be accessed.
    layout.Legend["~"] = {.AreaIndex = 1, .IsAccessible = false, .IgnoreFog = true};
    // All nine areas exist in each layout, even if no sign in the rows uses them.
    for (int area = 1; area <= 9; ++area) {
        layout.Legend[std::to_string(area)] = {.AreaIndex = area};
        layout.Areas.emplace_back().AreaIndex = area;
    }
    return layout.ToConfig();
}

// A grid and, if requested, its view, without the game. Area 1 is unlocked and all others are under fog; no cell is
// uncovered yet. An engine with an active scene must exist.
class LevelRig {
public:
    explicit LevelRig(game::LevelConfig layout, std::string_view extraConfigs = "[]")
        : World(extraConfigs), Layout(std::move(layout)) {}

    game::Area& Area(int index) { return *Level.Areas().at(index); }
    game::EntityPtr Put(std::string_view id, engine::Vector2Int cell) {
        // The entity must exist in the world before the level can place it, and both get the same
        // cell.
        game::EntityPtr entity = World.Add(id, cell.X, cell.Y);
        Level.PlaceObject(*entity, cell, true, false);
        return entity;
    }
    void UncoverAll() {
        for (game::LevelCell& cell : Level.Cells()) cell.SetIsBlockedFromOtherObjects(false);
    }

    // Uses the shipped templates except for the areas, which are plain ones without bubbles, from `Test/Area`.
    static constexpr const char* kAreaTemplate = "<Object><LevelAreaView/></Object>";
    game::LevelView& CreateView() {
        using namespace game;
        // Everything is bound before the level template is copied, because the copy takes its
        // dependencies from this container.
        engine::Container& services = World.Services;
        Camera = engine::TemplateRef("Map/CameraRig")->CopyAs<CameraRoot>();
        services.BindInstance(*Camera);
        services.BindInstance(World.Player);
        services.Bind<GameUISettings>([] { return std::make_unique<GameUISettings>(); });
        services.Bind<MapLevelDataProvider>();
        services.Bind<AreaBubbleFactory>();

        // One template is enough, since StateWithAreas gives every area the IAP scheme. CreateView
        // doesn't register "Test/Area" itself.
        LevelViewTemplates templates{
            .Row = {"Map/CellsRow"}, .Cell = {"Map/Cell"}, .Areas = {{AreaUnlockType::IAP, {"Test/Area"}}}};
        // Removes places that can be decorated, the clock and the park, which need the whole game.
        auto dropPlaces = [](engine::Object& level) {
            for (auto* place : level.AllBelow<LevelObjectView>(true)) place->Owner().Destroy();
            for (auto* clock : level.AllBelow<StrikingClock>(true)) clock->Owner().Destroy();
            for (auto* park : level.AllBelow<TwistedIslandVisual>(true)) park->Owner().Destroy();
        };
        // The unwanted objects are destroyed before injection; afterwards would be too late, as
        // they would already have asked for services that aren't bound here.
        auto& view = Layout.Template->CopyAs<LevelView>({.Injector = &services, .BeforeInjection = dropPlaces});
        view.Init(Level, *LoadMapConfig(), templates);
        view.SetVisual();
        return view;
    }

    EntityWorld World;
    game::LevelConfig Layout;
    game::ObstructedEntitiesDataProvider ObstructedData;
    engine::Ref<game::CameraRoot> Camera;

private:
    // Fills the place of a processor that the obstruction service requires. An attempt to run a
    // command throws, so a test that needs the real game can't pass unnoticed.
    struct NoCommands : game::ICommandsProcessor {
        engine::Task<> Run(std::unique_ptr<game::HeldCommand>, SaveStep) override {
            throw std::logic_error("this rig runs no commands");
        }
    } _commands;
    game::ObstructedEntitiesService _obstructed{World.State, ObstructedData, _commands,
                                                engine::Lazy<game::IMap>(World.Services)};
    // A std::map, so that the address of a config stays the same while more areas are added.
    std::map<int, game::LevelAreaConfig> _areaConfigs;

    // Runs once, while Level is being constructed, and adds to the world's state; another call
    // would append the areas again.
    game::GameState& StateWithAreas() {
        ObstructedData.Data.GetOrCreate();
        for (const auto& data : Layout.Areas) {
            game::LevelAreaConfig& config = _areaConfigs[data.AreaIndex];
            config.Index = data.AreaIndex;
            // The flag is used for both states of the area: area 1 gets true twice, areas 2 to 9
            // get false twice.
            bool isOpen = data.AreaIndex == 1;
            World.State.Areas.push_back(
                std::make_shared<game::Area>(config, std::make_unique<game::IAPUnlockScheme>(), isOpen, isOpen));
        }
        return World.State;
    }

public:
    // Declared last, because its initialiser uses World, Layout, ObstructedData, _areaConfigs and
    // _obstructed, and members are constructed in order of declaration. Moving it up to the other
    // public members would use objects that don't exist yet.
    game::Level Level{StateWithAreas(), Layout, _obstructed};
};
