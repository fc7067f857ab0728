#pragma once

#include <functional>

namespace game {

class PlayerDataProvider;

enum class Presence {
    Here,
    Elsewhere,  // on another map: a queued window goes on waiting, an open one closes
    Gone,       // it is over, sold or replaced, so there is nothing more to show
};

// Tells whether what a window is about is still there. It is asked when the window's turn comes, and every frame while
// the window is open. A window without a subject stays valid for ever.
using Subject = std::function<Presence()>;

inline Presence LookAt(const Subject& subject) { return subject ? subject() : Presence::Here; }

// The map on which the player is when this is called.
Subject ThisMap(const PlayerDataProvider& player);

}  // namespace game
