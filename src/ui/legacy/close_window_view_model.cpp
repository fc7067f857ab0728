#include "engine/scene/define_component.h"
#include "ui/legacy/ui_window.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// The view model of a legacy window's close button.
class CloseWindowViewModel : public ViewModelBehaviour {
public:
    engine::Task<> CloseWindow() { return ParentWindow->Close(); }

    BOUND(CloseWindow)
    RECORD_FROM(ViewModelBehaviour, CloseWindowViewModel)
};

}  // namespace game

DEFINE_COMPONENT(game::CloseWindowViewModel)
