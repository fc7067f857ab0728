#pragma once

#include <map>
#include <string>

class GameRun;

// Sums up where the wallet's main currencies came from and what they were spent on, as the game reports it. For all
// others, how much was gained and lost.
class Flows {
public:
    // To be called after each move: for products, goods, tools and experience, only the changes of the amounts are
    // known.
    void Look(const GameRun& run);
    // Adds everything since this start of the game.
    void Add(const GameRun& run);
    // "   energy +212: energy_refill 180, level_up 32; -90: bush_berry_1_4 66, cart_seed 24"
    // "   products +80 -65, tools +3 -0, experience +1800 -0"
    std::string ToText() const;

private:
    void Note(const std::string& kind, const std::string& id, int amount);

    std::map<std::string, std::map<std::string, int>> _gained;  // currency, reason
    std::map<std::string, std::map<std::string, int>> _spent;   // currency, item
    std::map<std::string, int> _held;                           // by id, at the last call of Look
    struct Change {
        int More = 0, Less = 0;
    };
    std::map<std::string, Change> _changes;  // kind
};
