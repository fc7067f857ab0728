#pragma once

#include <exception>
#include <string>

#include "ui/windows/ui_window_base.h"

namespace game {

// Shows that a command has failed. Nothing opens this window: failures go to the log and into the error reports.
class CommandExceptionViewModel : public UiWindowBase {
public:
    engine::Property<std::string> ExceptionText{this};

    void SetException(const std::exception& exception, const std::string& stackTrace = {});
    void RestartGame();

    BOUND(ExceptionText, RestartGame)
    RECORD_FROM(UiWindowBase, CommandExceptionViewModel)
};

}  // namespace game
