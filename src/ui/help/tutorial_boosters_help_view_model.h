#pragma once

#include "engine/tasks/task.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class HelpFolder;
class IUiManager;

// What a booster does. Its pages are the templates in windows/help/boosters, named by the booster's id.
class TutorialBoostersHelpViewModel final : public AnimatedWindowBase {
public:
    void Init(const std::string& itemId);

    RECORD_FROM(AnimatedWindowBase, TutorialBoostersHelpViewModel, _pages)

private:
    engine::Ref<HelpFolder> _pages;
};

// At once, over whatever window is open.
engine::Task<> OpenBoosterHelp(IUiManager& windows, std::string boosterId);

}  // namespace game
