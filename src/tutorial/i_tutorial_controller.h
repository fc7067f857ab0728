#pragma once

#include <string_view>

namespace game {

struct TutorialLevelGroupSettings;

// The tutorials of the loaded map, for the features that start their own.
class ITutorialController {
public:
    virtual ~ITutorialController() = default;

    // If the tutorial is unknown, running or finished, an error is logged, and it isn't started.
    virtual void StartTutorial(std::string_view id) = 0;
    // Forgets that it ever ran. The locks and markers that it has set stay.
    virtual void ResetTutorial(std::string_view id) = 0;
    // Whether the tutorial is running or finished, on any map.
    virtual bool HasTutorialStarted(std::string_view id) const = 0;
    virtual bool IsTutorialRunning(std::string_view id) const = 0;
    // The settings of the event island, or null if there is none.
    virtual const TutorialLevelGroupSettings* GroupSettings() const = 0;
};

// An event calls this before it ends, so that the steps that wait for it see its last state.
class ITutorialProcessor {
public:
    virtual ~ITutorialProcessor() = default;

    // Does nothing while a level is loading.
    virtual void TryProcessTutorials() = 0;
};

// Short tutorials that show where something is found. They may run any number of times, and are never resumed.
class ITutorialFindService {
public:
    virtual ~ITutorialFindService() = default;

    // If it is running, it is aborted first.
    virtual void Restart(std::string_view id) = 0;
};

}  // namespace game
