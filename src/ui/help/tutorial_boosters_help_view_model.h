#pragma once

#include "engine/tasks/task.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class HelpFolder;
class IUiManager;

// Explains a booster. Its pages are the templates in windows/help/boosters, whose names are the boosters' ids.
class TutorialBoostersHelpViewModel final : public AnimatedWindowBase {
public:
    void Init(const std::string& itemId);

    RECORD_FROM(AnimatedWindowBase, TutorialBoostersHelpViewModel, _pages)

private:
    engine::Ref<HelpFolder> _pages;
};

// Opens at once, over any open window.
engine::Task<> OpenBoosterHelp(IUiManager& windows, std::string boosterId);

}  // namespace game
