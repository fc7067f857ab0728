#pragma once

#include <string>

#include "engine/ui/canvas_group.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// The content of one toast: a text, followed by those of the other parts that aren't empty.
class DescriptionPanelViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> TextKey{this};
    engine::Property<std::string> Info{this};
    engine::Property<std::string> Icon1{this};
    engine::Property<std::string> Icon2{this};

    engine::CanvasGroup& CanvasGroup() const { return *_canvasGroup; }

    BOUND(TextKey, Info, Icon1, Icon2)
    RECORD_FROM(ViewModelBehaviour, DescriptionPanelViewModel, _canvasGroup)

private:
    engine::Ref<engine::CanvasGroup> _canvasGroup;
};

}  // namespace game
