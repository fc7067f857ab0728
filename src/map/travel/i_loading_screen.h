#pragma once

#include <exception>

#include "engine/tasks/task.h"

namespace game {

// The screen that is shown during a travel.
class ILoadingScreen {
public:
    virtual ~ILoadingScreen() = default;
    // Ends when the map is completely covered.
    virtual engine::Task<> ShowLoadingScreen() = 0;
    virtual engine::Task<> HideLoadingScreen() = 0;
    // True as soon as the screen was requested.
    virtual bool IsShown() const = 0;
    // Closes the popups of entities, areas and panels, because their map is unloaded.
    virtual void HideBoardPopups() = 0;
    // Tells the player why he is back on the map that he wanted to leave.
    virtual void ExplainReturn(const std::exception_ptr& failure) = 0;
    // The screen stays open, and tells the player what he can do.
    virtual void ShowFailure(const std::exception_ptr& failure) = 0;
};

}  // namespace game
