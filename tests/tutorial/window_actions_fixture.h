/*
 * Runs tables of tutorials against a copied save. A test hands the same table to Load, which
 * writes the tutorials and loads the game, and to Check, which starts them in turn and asks each
 * case's condition. Window, Open and IsOpen reach the windows involved.
 */
#pragma once

#include <filesystem>

#include "framework/events/catalogue/building_events.h"
#include "framework/events/i_event_provider.h"
#include "map/i_entity_map.h"
#include "simulation/components/building_components.h"
#include "simulation/entities/game_entity.h"
#include "tutorial/tutorial_fixture.h"
#include "ui/windows/i_ui_manager.h"

// Steps that work on windows and features, on the first version's save: level 7, with a bakery, a ship and a stall.
class WindowActionsTest : public TutorialTest {
protected:
    struct Case {
        const char* Steps;
        std::function<bool()> Holds;
    };

    // Writes each list of steps as a tutorial "0", "1", …
    template <size_t N>
    void Load(const Case (&cases)[N]) {
        Files files;
        // The size before the insertion gives the id, so the first case gets 0. Check counts the
        // same way to find them again.
        for (const Case& each : cases) files[engine::ToText(files.size())] = Steps(each.Steps);
        Load(files);
    }
    void Load(const Files& files) {
        using enum std::filesystem::copy_options;
        // The save and the tutorials must be in their folders before Game.Load.
        std::filesystem::copy("tests/saves/first_island", Data.Path(), recursive | overwrite_existing);
        Author(files);
        Game.Load();
        Game.Wait(1);
    }
    // Opens the harbor too.
    void BuildBakery() {
        game::EntityPtr bakery = Get<game::IEntityMap>().GetEntityOnCell({7, 16});
        bakery->IsActive = bakery->Get<game::HouseComponent>().IsBuilt = true;
        Get<game::IEventProvider>().Trigger<game::HouseActivatedEvent>(bakery);
    }
    template <size_t N>
    void Check(const Case (&cases)[N]) {
        for (size_t i = 0; i < N; ++i) {
            Start(engine::ToText(i));
            // With the frame inside Start this makes two, which is all the time a case's steps get
            // to finish.
            Game.Frames(1);
            EXPECT_TRUE(IsFinished(engine::ToText(i))) << cases[i].Steps;
            EXPECT_TRUE(cases[i].Holds()) << cases[i].Steps;
        }
    }
    template <class T>
    T& Window() {
        return Get<game::IUiManager>().InstanceOf<T>();
    }
    template <class T>
    T& Open() {
        T& window = *Get<game::IUiManager>().ShowInstanceAsync<T>().Result();
        Game.Wait(0.6f);
        return window;
    }
    bool IsOpen(std::string_view object) {
        // Waiting first gives a window time to finish opening or closing, so the answer serves for
        // both.
        Game.Wait(0.6f);
        return Player.Sees(object);
    }
};
