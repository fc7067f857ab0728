// Dims the interface, but for the elements that the player should press.
#include "framework/utils/colored.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/helper/tutorial_ui_mask.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game::tutorial {

using namespace engine;

struct CustomHighlightUIElementAction : ExtendedTutorialAction {
    std::string windowType, windowID, elementPath, elementName;
    TutorialMaskVisual maskType = TutorialMaskVisual::Circle;
    Vector2 scale{1, 1};
    bool overrideForegroundSorting = false, overrideMaskSorting = false;
    int foregroundSortingOrder = 0, maskSortingOrder = 0;
    Ref<Object> _element;

    void OnInit() override {
        ViewModelBehaviour* window = FindWindow(windowType, windowID);
        if (!window) return LogError("Can't find window " + Colored(windowType + " " + windowID, "yellow"), Place);
        _element = FindElement(window->Owner(), elementPath, elementName);
    }
    void OnStart() override {
        if (!_element)
            return FinishWithError("Can't find element " + Colored(elementPath + " " + elementName, "yellow"));
        TutorialUIMask& foreground = Helper().SetUIForeground(true);
        if (overrideForegroundSorting) foreground.OverrideSorting(foregroundSortingOrder);
        try {
            TutorialUIHighlight& highlight = Helper().CreateUIMask(*_element, maskType, scale);
            if (overrideMaskSorting) highlight.OverrideSorting(maskSortingOrder);
        } catch (const std::out_of_range& refusal) {
            // Without a cut-out nothing could be pressed any more.
            LogError(refusal.what(), Place);
            Helper().SetUIForeground(false);
        }
        Finish();
    }
    ACTION(CustomHighlightUIElementAction, "Common/UI/Custom Highlight UI element", windowType, windowID, elementPath,
           elementName, maskType, scale, overrideForegroundSorting, foregroundSortingOrder, overrideMaskSorting,
           maskSortingOrder)
};

struct DisableCustomHighlightUIElementAction : TutorialAction {
    void OnStart() override {
        for (const auto& highlight : std::exchange(Helper().SpawnedUIMasks, {})) {
            if (highlight) highlight->Owner().Destroy();
        }
        Helper().SetUIForeground(false);
        Finish();
    }
    ACTION(DisableCustomHighlightUIElementAction, "Common/UI/Disable Custom Highlight UI element")
};

}  // namespace game::tutorial
