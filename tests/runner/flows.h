#pragma once

#include <map>
#include <string>

class GameRun;

// Where the wallet's main currencies came from, and what they went into, as the game reports it; and how much of the
// rest came and went.
class Flows {
public:
    // After each move: products, goods, tools and experience are counted by what he holds.
    void Look(const GameRun& run);
    // All since this start of the game.
    void Add(const GameRun& run);
    // "   energy +212: energy_refill 180, level_up 32; -90: bush_berry_1_4 66, cart_seed 24"
    // "   products +80 -65, tools +3 -0, experience +1800 -0"
    std::string ToText() const;

private:
    void Note(const std::string& kind, const std::string& id, int amount);

    std::map<std::string, std::map<std::string, int>> _gained;  // currency, reason
    std::map<std::string, std::map<std::string, int>> _spent;   // currency, item
    std::map<std::string, int> _held;                           // id, at the last look
    struct Change {
        int More = 0, Less = 0;
    };
    std::map<std::string, Change> _changes;  // kind
};
