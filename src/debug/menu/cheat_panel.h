#pragma once

#include "engine/log/log.h"

namespace game {

class ICheatPanelView {
public:
    virtual void Show() = 0;
    virtual void Hide() = 0;

protected:
    ~ICheatPanelView() = default;
};

// Opens and closes the debug menu from code.
class Cheats {
public:
    ICheatPanelView* CheatPanel = nullptr;  // null while there is no menu

    void OpenPanel() const {
        CheatPanel ? CheatPanel->Show() : engine::LogError("Cheats.OpenPanel: panel ws not set!");
    }
    void ClosePanel() const {
        CheatPanel ? CheatPanel->Hide() : engine::LogError("Cheats.ClosePanel: panel was not set!");
    }
};

}  // namespace game
