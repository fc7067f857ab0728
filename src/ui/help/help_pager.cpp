/*
 * Moves a step controller on with NextPage, raising Finished when no step is left, and brings the
 * dots and HasNextPage up to date after a move.
 */
#include "ui/help/help_pager.h"

#include "engine/scene/define_component.h"
#include "ui/help/base_help_step_controller.h"

DEFINE_COMPONENT(game::HelpPager)

namespace game {

using namespace engine;

void HelpPager::OnEnabled() {
    // The steps may still be empty here, for example before Setup, and ShowFirst would then log an
    // error.
    if (_steps->StepCount() > 0) Restart();
}

void HelpPager::Restart() {
    _steps->ShowFirst();
    if (_dots) {
        _dots->DestroyChildren();
        _dots->SetActive(_steps->StepCount() > 1);
        for (int i = 0; i < _steps->StepCount(); ++i) _dotTemplate->Copy({.Parent = _dots.Get()});
    }
    ShowPosition();
}

void HelpPager::NextPage() {
    if (!_steps->HasNext()) return Finished();
    _steps->ShowNext();
    ShowPosition();
}

void HelpPager::ShowPosition() {
    HasNextPage = _steps->HasNext();
    if (!_dots) return;
    for (Object* dot : _dots->Children()) dot->Children().front()->SetActive(dot->Index() == _steps->CurrentPanelIndex);
}

}  // namespace game
