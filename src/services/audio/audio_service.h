#pragma once

#include <string_view>

namespace game {

// The game's sounds.
class AudioService {
public:
    // Plays a sound event once.
    void Play(std::string_view eventName);
};

}  // namespace game
