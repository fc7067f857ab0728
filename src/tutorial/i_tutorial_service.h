#pragma once

namespace game {

class ITutorialService {
public:
    virtual ~ITutorialService() = default;

    // While there is one, the auto queue of the sequencer plays only until it has drained once.
    virtual bool HasMainTutorial() const = 0;
    virtual bool IsCoreTutorialEnabled() const = 0;

    // The sequencer sets both; the tutorial clears them.
    bool IsAutoQueuePlayed = false;
    bool IsTutorialProcessed = false;
};

class NoTutorial : public ITutorialService {
public:
    bool HasMainTutorial() const override { return false; }
    bool IsCoreTutorialEnabled() const override { return false; }
};

}  // namespace game
