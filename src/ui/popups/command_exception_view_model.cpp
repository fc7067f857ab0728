/*
 * Shows a failed command's message and stack trace, and restarts the game on request.
 */
#include "ui/popups/command_exception_view_model.h"

#include "engine/scene/define_component.h"
#include "framework/application/application_utility.h"

DEFINE_COMPONENT(game::CommandExceptionViewModel)

namespace game {

void CommandExceptionViewModel::SetException(const std::exception& exception, const std::string& stackTrace) {
    // The brackets build a std::string first, because two C strings can't be added.
    ExceptionText.SetAndNotify(exception.what() + ("\n" + stackTrace));
}

void CommandExceptionViewModel::RestartGame() { ApplicationUtility::Restart(); }

}  // namespace game
