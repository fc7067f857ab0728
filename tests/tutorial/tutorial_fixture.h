/*
 * Lets a test write tutorials as text, run them in a real game and read back what they did. Steps
 * wraps a list of steps, Author writes the files and the settings that list them, a load or
 * restart of the game picks them up, and Start runs one by its id. Story, Stages, Holds and
 * Reported then tell what came of it.
 */
#pragma once

#include <map>
#include <string>

#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "save/sections/tutorial_data.h"
#include "support/game/board_stage.h"
#include "support/game/tutorial_stage.h"
#include "support/game_fixture.h"
#include "tutorial/running/tutorial_find_service.h"
#include "tutorial/running/tutorial_service.h"

// The real game with the test's own tutorials instead of the shipped ones.
class TutorialTest : public testing::Test {
protected:
    using Files = std::map<std::string, std::string>;

    // Any error left in the log fails the test. A test that expects one must take it out with
    // Reported.
    void TearDown() override { EXPECT_EQ(Game.Errors, std::vector<std::string>()); }

    static std::string Steps(std::string_view steps, std::string_view before = {}, std::string_view attributes = {}) {
        return engine::Format("<Tutorial {0}>{1}<Steps>{2}</Steps></Tutorial>", attributes, before, steps);
    }
    // A step that adds its word to Story().
    static std::string Say(std::string_view word, std::string_view attributes = "onFail='next'") {
        return engine::Format("<AnalyticsEventAction actionName='{0}' {1}/>", word, attributes);
    }
    // Files is a sorted map, so the settings name the tutorials in the order of their ids as text,
    // not in the order a test wrote them: 10 comes before 2. Call it before the game loads, as
    // Play does.
    void Author(const Files& files, std::string_view map = "MainLevel", std::string_view attributes = {}) {
        std::string list;
        for (const auto& [id, text] : files) {
            Content.Write(engine::Format("tutorials/{0}.xml", id), text);
            list += engine::Format("<Tutorial>{0}</Tutorial>", id);
        }
        Content.Write(engine::Format("settings/TutorialSettings/{0}.xml", map),
                      engine::Format("<TutorialSettings MapID='{0}' {1}><Tutorials>{2}</Tutorials></TutorialSettings>",
                                     map, attributes, list));
    }
    // Loads the game, and starts these steps as the tutorial "T".
    void Play(std::string_view steps) {
        Author({{"T", Steps(steps)}});
        Game.Restart();
        Game.Wait(1);
        Start("T");
    }
    void Start(std::string_view id) {
        Tutorials().StartTutorial(id);
        Game.Frames(1);
    }

    template <class T>
    T& Get() {
        return Game.Get<T>();
    }
    game::TutorialService& Tutorials() { return Get<game::TutorialService>(); }
    game::TutorialData& Saved() { return *Get<game::TutorialDataProvider>().Data; }
    bool IsFinished(std::string_view id = "T") { return Tutorials().IsFinished(id); }
    // The save must already hold an entry for this id.
    std::string Stages(std::string_view id = "T") { return engine::Join(Saved().FindEntry(id)->ActiveStages, " "); }
    std::string Holds() { return engine::Join(TutorialHolds(Game), " "); }
    // The words said in this run: "a_ b_".
    std::string Story() {
        // The words come from the step_name of the tutorial events, in the order EventsOf returns
        // them.
        std::vector<std::string> words;
        for (const std::string& event : EventsOf(Game, "tutorial"))
            words.push_back(engine::Json::Parse(event).At("step_name").AsText());
        return engine::Join(words, " ");
    }
    // Whether an error with that text was logged. Removes all errors from the log.
    testing::AssertionResult Reported(std::string_view text) {
        std::string errors = engine::Join(std::exchange(Game.Errors, {}), "\n");
        return engine::Contains(errors, text) ? testing::AssertionSuccess()
                                              : testing::AssertionFailure() << "logged: " << errors;
    }

    // Keep this order of members: the game is built with the paths of both folders and is
    // destroyed before them, and the player needs the game.
    TemporaryFolder Data, Content;
    GameRun Game{
        {.DataFolder = Data.Path(), .ExtraContent = {Content.Path()}, .HasTutorials = true, .HasEvents = false}};
    ScriptedPlayer Player{Game};
};
