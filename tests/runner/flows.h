#pragma once

#include <map>
#include <string>

class GameRun;

// Where the wallet's main currencies came from, and what they went into, as the game reports it.
class Flows {
public:
    // All since this start of the game.
    void Add(const GameRun& run);
    // "   energy +212: energy_refill 180, level_up 32; -90: bush_berry_1_4 66, cart_seed 24"
    std::string ToText() const;

private:
    std::map<std::string, std::map<std::string, int>> _gained;  // currency, reason
    std::map<std::string, std::map<std::string, int>> _spent;   // currency, item
};
