#pragma once

#include "debug/menu/cheat_activator.h"
#include "ui/windows/ui_window_base.h"

namespace game {

class CheatScreenView;

// Stays active when the menu's screen is closed, and then waits for the gesture that opens it.
class CheatsRootView final : public UiWindowBase, public engine::IUpdated {
public:
    engine::Object& Root() const { return Owner(); }
    // The activator may be null.
    void Initialize(CheatScreenView& view, CheatActivator* activator);

    RECORD_FROM(UiWindowBase, CheatsRootView)

private:
    void OnUpdate() override;

    engine::Ref<CheatScreenView> _view;
    engine::Ref<CheatActivator> _activator;
};

}  // namespace game
