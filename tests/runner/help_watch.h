#pragma once

#include <map>
#include <string>
#include <vector>

class GameRun;

// Records what lessons and neighbours say to the player, and what interrupts the player between two touches.
class HelpWatch {
public:
    // Checks each frame from now on. To be called at each start of the game, when a visit begins.
    void BeginVisit(GameRun& run);
    // The play time; then a line for each sentence, with how often and how long it was shown; then what came between
    // two touches.
    std::string ToText() const;
    // The sentences that were repeated more often in one visit; empty for none.
    std::string HeardMoreThan(int times) const;

private:
    struct Sentence {
        int Times = 0;
        int TimesInVisit = 0;
        int MostInVisit = 0;
        double Seconds = 0;
    };

    void Look(GameRun& run);
    void Hear(const std::string& sentence);
    // Notes a movement of the view, a new window or a new hand.
    void LookForNews(GameRun& run);
    void LookForTouch();

    int _visits = 0;
    double _played = 0;  // seconds
    int _touches = 0;
    std::map<std::string, Sentence> _sentences;
    std::map<std::string, int> _between;  // two touches, how often
    std::string _sentence;                // that he hears now
    bool _isFlying = false;
    int _windows = 0;
    size_t _hands = 0;
    std::vector<std::string> _news;  // since his last touch
    bool _isTouching = false;
    double _lastTouch = 0;
};
