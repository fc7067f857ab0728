#pragma once

#include <string_view>

namespace game {

struct TutorialLevelGroupSettings;

// The tutorials of the loaded map, for the features that start their own.
class ITutorialController {
public:
    virtual ~ITutorialController() = default;

    // One that is unknown, running or finished is reported, and not started.
    virtual void StartTutorial(std::string_view id) = 0;
    // Forgets that it ever ran. The locks and markers that it has set stay.
    virtual void ResetTutorial(std::string_view id) = 0;
    // It runs or is finished, on whatever map.
    virtual bool HasTutorialStarted(std::string_view id) const = 0;
    virtual bool IsTutorialRunning(std::string_view id) const = 0;
    // Of the event island; null while there is none.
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

    // Aborts it first where it runs.
    virtual void Restart(std::string_view id) = 0;
};

}  // namespace game
