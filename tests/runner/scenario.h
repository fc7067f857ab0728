#pragma once

#include <filesystem>
#include <memory>
#include <string>
#include <vector>

#include "engine/json/json.h"
#include "runner/disk_watch.h"
#include "runner/help_watch.h"
#include "runner/looks.h"
#include "runner/milestones.h"
#include "runner/quest_leads.h"
#include "runner/step.h"
#include "runner/story_watch.h"
#include "runner/transcript.h"
#include "support/game/game_run.h"
#include "support/game/registered.h"
#include "support/game/scripted_player.h"

class Recording;

// Plays the steps of tests/scenarios/README.md on a running game. Throws std::runtime_error when one fails.
class Scenario {
public:
    Scenario(GameRun& run, std::filesystem::path output) : Run(run), Hands(run), Told(run), _output(std::move(output)) {
        Help.BeginVisit(run);
    }

    void Play(std::string_view line);

    // For steps.
    GameRun& Run;
    ScriptedPlayer Hands;
    Transcript Told;
    std::vector<std::string> AllowedErrors;
    engine::Json Remembered;
    std::unique_ptr<DiskWatch> Disk;
    std::shared_ptr<Recording> Sound;
    Milestones Reached;
    QuestLeads Leads;
    StoryWatch Story;
    HelpWatch Help;
    // Gets the pictures for contact sheets instead of the shots.
    std::unique_ptr<Looks> AllLooks;

    // Reads a place, and brings it into view.
    engine::Vector2 Point(Step& step);
    std::filesystem::path OutputFile(Step& step) const;
    std::filesystem::path OutputFile(std::string_view name) const;
    // Makes some moves, since announcements wait for these. Returns false when no move is possible.
    bool MakeMoves();
    void Restart(engine::TimeSpan away);
    // Fails for an error that the game has logged and the scenario hasn't allowed.
    void CheckErrors();

private:
    std::filesystem::path _output;
};

void Require(bool holds, const std::string& otherwise);

struct StepKind {
    std::string_view Words;
    void (*Play)(Scenario& scenario, Step& step);
};

// Defines a step, in a file of steps/. The function reads the rest of the line: STEP("wait") {
// scenario.Run.Wait(step.Number()); } If several steps fit the start of a line, the one with the most words is used:
// "expect text" before "expect".
#define STEP(words) \
    REGISTER_FUNCTION(StepKind, void, ([[maybe_unused]] Scenario & scenario, [[maybe_unused]] Step & step), words)
