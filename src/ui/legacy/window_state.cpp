/*
 * Decides from a window's state whether it may be opened or closed.
 */
#include "ui/legacy/window_state.h"

#include "engine/strings/format.h"

namespace game {
namespace {

void RequireKnown(WindowState state) {
    // Relies on Missing being the first enumerator and Closed the last.
    if (state < WindowState::Missing || state > WindowState::Closed) {
        throw std::out_of_range(engine::Format("currentState is {0}, which is no state of a window", state));
    }
}

}  // namespace

bool CanOpen(WindowState currentState) {
    RequireKnown(currentState);
    return currentState == WindowState::Closed;
}

bool CanClose(WindowState currentState) {
    RequireKnown(currentState);
    // A window can be closed before it has finished opening.
    return currentState == WindowState::Opening || currentState == WindowState::Opened;
}

}  // namespace game
