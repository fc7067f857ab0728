#pragma once

#include <filesystem>
#include <string>
#include <vector>

#include "engine/json/json.h"
#include "runner/transcript.h"
#include "support/game/game_run.h"
#include "support/game/scripted_player.h"

class Step;

// Plays the steps of tests/scenarios/README.md on a running game. One that doesn't hold throws std::runtime_error.
class Scenario {
public:
    Scenario(GameRun& run, std::filesystem::path output)
        : _run(run), _player(run), _transcript(run), _output(std::move(output)) {}

    void Play(std::string_view line);

private:
    engine::Vector2 Point(Step& step);
    std::filesystem::path OutputFile(Step& step) const;
    // Fails for an error that the game has logged and the scenario hasn't allowed.
    void CheckErrors();

    void Wait(Step& step);
    void PlayCasually(Step& step);
    void Tap(Step& step);
    void Drag(Step& step);
    void Carry(Step& step);
    void Down(Step& step);
    void Move(Step& step);
    void Up(Step& step);
    void Pinch(Step& step);
    void Wheel(Step& step);
    void Look(Step& step);
    void Clock(Step& step);
    void Restart(Step& step);
    void Language(Step& step);
    void Shot(Step& step);
    void State(Step& step);
    void Log(Step& step);
    void Allow(Step& step);
    void Put(Step& step);
    void Clear(Step& step);
    void Set(Step& step);
    void Unlock(Step& step);
    void Map(Step& step);
    void Remember(Step& step);
    void Skip(Step& step);
    void Expect(Step& step);
    void ExpectValue(Step& step);

    GameRun& _run;
    ScriptedPlayer _player;
    Transcript _transcript;
    std::filesystem::path _output;
    std::vector<std::string> _allowedErrors;
    engine::Json _remembered;
};
