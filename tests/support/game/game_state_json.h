#pragma once

#include <string_view>

#include "engine/json/json.h"
#include "support/game/game_run.h"
#include "support/game/registered.h"

// Whether a key of the state is part of what the player has, which a restart must keep.
enum class Kept { Lasting, Passing };

struct StateKey {
    std::string_view Name;
    Kept Kind;
    engine::Json (*Read)(GameRun& run);
};

// A key of the state, in a file of state/: STATE_KEY("level", Lasting) { return run.Get<…>().Level; }
// What runs down with the clock is Passing.
#define STATE_KEY(name, kind) REGISTER_FUNCTION(StateKey, engine::Json, (GameRun & run), name, Kept::kind)

// All keys, by name.
engine::Json StateOf(GameRun& run);
engine::Json LastingStateOf(GameRun& run);
// "areas.1.unlocked", "entities.size". What an object lacks counts as 0.
engine::Json StateAt(GameRun& run, std::string_view path);

// Adds to a member of an object of counts.
void AddCount(engine::Json& counts, std::string_view name, int amount = 1);
