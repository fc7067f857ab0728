#pragma once

#include "engine/scene/object.h"
#include "framework/utils/colored.h"
#include "tutorial/actions/define_action.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game::tutorial {

// The base of the kinds that change one element of a window. Window and element are found when the step is activated,
// and are null if they don't exist.
struct ElementAction : ExtendedTutorialAction {
    std::string _windowType, _windowID, _elementPath, _elementName;
    SHARED_FIELDS(_windowType, _windowID, _elementPath, _elementName)

    engine::Ref<engine::Object> _window, _element;

    void OnInit() override {
        ViewModelBehaviour* window = NeedWindow(_windowType, _windowID);
        if (!window) return;
        _window = &window->Owner();
        _element = FindElement(*_window, _elementPath, _elementName);
    }
    void FinishWithoutElement(std::string_view what) {
        FinishWithError(
            engine::Format("Can't find {0} {1}", what, Colored(_elementPath + " " + _elementName, "yellow")));
    }
};

}  // namespace game::tutorial
