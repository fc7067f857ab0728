/*
 * Opens the booster window and has its folder show the page named after the booster.
 */
#include "ui/help/tutorial_boosters_help_view_model.h"

#include "engine/scene/define_component.h"
#include "ui/help/help_folder.h"
#include "ui/windows/i_ui_manager.h"

DEFINE_COMPONENT(game::TutorialBoostersHelpViewModel)

namespace game {

using namespace engine;

void TutorialBoostersHelpViewModel::Init(const std::string& itemId) { _pages->Show(itemId); }

// The id is taken by value because the coroutine may be suspended before it is used.
Task<> OpenBoosterHelp(IUiManager& windows, std::string boosterId) {
    Ref<TutorialBoostersHelpViewModel> help = co_await windows.ShowInstanceAsync<TutorialBoostersHelpViewModel>();
    if (help) help->Init(boosterId);
}

}  // namespace game
