#pragma once

#include <string_view>

#include "engine/json/json.h"
#include "support/game/game_run.h"
#include "support/game/registered.h"

// Whether a key of the state belongs to the player's possessions, which a restart must keep.
enum class Kept { Lasting, Passing };

struct StateKey {
    std::string_view Name;
    Kept Kind;
    engine::Json (*Read)(GameRun& run);
};

// Defines a key of the state, in a file of state/: STATE_KEY("level", Lasting) { return run.Get<…>().Level; } Values
// that change with time are Passing.
#define STATE_KEY(name, kind) REGISTER_FUNCTION(StateKey, engine::Json, (GameRun & run), name, Kept::kind)

// All keys, by name.
engine::Json StateOf(GameRun& run);
engine::Json LastingStateOf(GameRun& run);
// A value by its path: "areas.1.unlocked", "entities.size". A missing member counts as 0.
engine::Json StateAt(GameRun& run, std::string_view path);

// Adds to a count that is a member of the object.
void AddCount(engine::Json& counts, std::string_view name, int amount = 1);
