/*
 * Drives both tutorial runners from the update loop: each system ignores the time it is given and
 * lets its service run its passes.
 */
#pragma once

#include "simulation/systems/simulation_system.h"
#include "tutorial/running/tutorial_find_service.h"
#include "tutorial/running/tutorial_service.h"

namespace game {

class TutorialSystem final : public ElapsedTimeSystem<ExecutionOrder::Tutorial> {
public:
    explicit TutorialSystem(TutorialService& tutorials) : _tutorials(tutorials) {}

    void DoUpdate(float) override { _tutorials.ProcessTutorials(); }

private:
    TutorialService& _tutorials;
};

// Its order is one above that of TutorialSystem, which keeps the two in adjacent places.
class TutorialFindSystem final : public FrameTimeSystem<ExecutionOrder::Tutorial + 1> {
public:
    explicit TutorialFindSystem(TutorialFindService& tutorials) : _tutorials(tutorials) {}

    void DoUpdate(float) override { _tutorials.ProcessTutorials(); }

private:
    TutorialFindService& _tutorials;
};

}  // namespace game
