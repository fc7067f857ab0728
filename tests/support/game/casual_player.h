#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/math/vector.h"
#include "engine/random/random.h"
#include "simulation/entities/entity_ptr.h"

class GameRun;
class ScriptedPlayer;

// Plays as most people do: looks at the board, makes the most obvious move, and takes a breath. It reads the game's
// state as they read the screen, but changes it only with its fingers.
class CasualPlayer {
public:
    CasualPlayer(GameRun& run, ScriptedPlayer& hands);

    // For so many seconds, or until the goal is reached. Throws when it is stuck.
    void Play(float seconds, const std::function<bool()>& isDone = {});

    int Moves = 0;
    int Misses = 0;         // moves that changed nothing
    float LongestWait = 0;  // seconds with nothing to do

private:
    // Each makes one move, or answers false.
    bool CloseWindow();
    bool OpenReward();
    bool Merge();
    bool OpenChest();
    bool Harvest();
    bool OpenArea();
    bool MakeRoom();
    bool Produce();

    bool Merge(const game::Entities& alike);
    // Collects items until the wallet has the amount, when the board has enough of them.
    bool SaveUp(const std::string& currency, int amount);
    void Collect(const game::GameEntity& item);
    void Tap(const game::GameEntity& entity);
    // The first of these that is shown.
    void Press(std::initializer_list<const char*> buttons);
    game::Entities Usable() const;
    std::string Situation() const;

    GameRun& _run;
    ScriptedPlayer& _hands;
    engine::Random _whim;
};
