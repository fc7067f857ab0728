#pragma once

namespace game {

// How the main tutorial and the queue of automatic windows take turns.
class ITutorialService {
public:
    virtual ~ITutorialService() = default;

    // A main tutorial waits until the sequencer's auto queue has been empty once. From then on the queue waits for it.
    virtual bool HasMainTutorial() const = 0;
    // Whether a hand shows the player what he has asked for.
    virtual bool IsAnswering() const = 0;

    // The sequencer sets both to true, the tutorials set them back.
    bool IsAutoQueuePlayed = false;
    bool IsTutorialProcessed = false;
};

}  // namespace game
