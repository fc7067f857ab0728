#pragma once

#include <functional>

namespace game {

class PlayerDataProvider;

enum class Presence {
    Here,
    Elsewhere,  // on another map: what waits for its turn goes on waiting, what is open closes
    Gone,       // over, sold, replaced: there is nothing left to say about it
};

// What a window is about, asked when its turn comes and, while it is open, in every frame. Without one it is about
// nothing that could go.
using Subject = std::function<Presence()>;

inline Presence LookAt(const Subject& subject) { return subject ? subject() : Presence::Here; }

// The map that the player is on at the call.
Subject ThisMap(const PlayerDataProvider& player);

}  // namespace game
