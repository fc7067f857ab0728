#pragma once

#include <exception>

#include "engine/tasks/task.h"

namespace game {

// What covers a travel.
class ILoadingScreen {
public:
    virtual ~ILoadingScreen() = default;
    // Ends when nothing of the level can be seen any more.
    virtual engine::Task<> ShowLoadingScreen() = 0;
    virtual engine::Task<> HideLoadingScreen() = 0;
    // From the moment in which it is asked for.
    virtual bool IsShown() const = 0;
    // The popups of entities, areas and panels, which must not outlive their level.
    virtual void HideBoardPopups() = 0;
    // Tells the player why he is back where he was.
    virtual void ExplainReturn(const std::exception_ptr& failure) = 0;
    // The screen stays, and tells the player what to do.
    virtual void ShowFailure(const std::exception_ptr& failure) = 0;
};

}  // namespace game
