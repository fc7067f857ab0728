#pragma once

namespace game {

// How the main tutorial and the queue of automatic windows take turns.
class ITutorialService {
public:
    virtual ~ITutorialService() = default;

    // While there is one, the auto queue of the sequencer plays only until it has drained once.
    virtual bool HasMainTutorial() const = 0;
    // A hand shows what the player has asked for.
    virtual bool IsAnswering() const = 0;

    // The sequencer sets both; the tutorial clears them.
    bool IsAutoQueuePlayed = false;
    bool IsTutorialProcessed = false;
};

}  // namespace game
