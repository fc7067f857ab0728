// Dims the interface except for the elements that the player should press.
#include "engine/ui/canvas.h"
#include "engine/ui/widgets/image.h"
#include "tutorial/actions/windows/element_action.h"
#include "tutorial/helper/draw_at.h"
#include "tutorial/helper/tutorial_helper.h"
#include "tutorial/helper/tutorial_ui_mask.h"

namespace game::tutorial {

using namespace engine;

// Finds its element in OnInit and highlights it in OnStart. Between the two only _element is kept,
// so both a missing window and a missing element show up in OnStart as an empty Ref.
struct CustomHighlightUIElementAction : ExtendedTutorialAction {
    std::string windowType, windowID, elementPath, elementName;
    TutorialMaskVisual maskType = TutorialMaskVisual::Circle;
    Vector2 scale{1, 1};
    bool overrideForegroundSorting = false, overrideMaskSorting = false;
    int foregroundSortingOrder = 0, maskSortingOrder = 0;
    Ref<Object> _element;

    void OnInit() override {
        ViewModelBehaviour* window = FindWindow(windowType, windowID);
        // Only logs. The action ends later, in OnStart, which finds _element still empty.
        if (!window) return LogError("Can't find window " + Colored(windowType + " " + windowID, "yellow"), Place);
        _element = FindElement(window->Owner(), elementPath, elementName);
    }
    void OnStart() override {
        if (!_element)
            return FinishWithError("Can't find element " + Colored(elementPath + " " + elementName, "yellow"));
        // Dimming starts only after the element has been checked, so a wrong path or name leaves
        // the interface as it was.
        TutorialUIMask& foreground = Helper().SetUIForeground(true);
        // The two sorting numbers count only when their flags are set. With the flag off,
        // foregroundSortingOrder is ignored, even if it isn't 0.
        if (overrideForegroundSorting) foreground.OverrideSorting(foregroundSortingOrder);
        try {
            TutorialUIHighlight& highlight = Helper().CreateUIMask(*_element, maskType, scale);
            if (overrideMaskSorting) highlight.OverrideSorting(maskSortingOrder);
        } catch (const std::out_of_range& refusal) {
            // If no element stayed bright, the player couldn't press anything.
            LogError(refusal.what(), Place);
            // Takes back the dimming that was switched on before the try block. The action then
            // finishes normally, so the lesson goes on without the highlight and only the log
            // tells of it.
            Helper().SetUIForeground(false);
        }
        Finish();
    }
    ACTION(CustomHighlightUIElementAction, "Common/UI/Custom Highlight UI element", windowType, windowID, elementPath,
           elementName, maskType, scale, overrideForegroundSorting, foregroundSortingOrder, overrideMaskSorting,
           maskSortingOrder)
};

// Names no element and no source, so it isn't limited to the highlight that one particular action
// has made.
struct DisableCustomHighlightUIElementAction : TutorialAction {
    void OnStart() override {
        Helper().ClearHighlights();
        Finish();
    }
    ACTION(DisableCustomHighlightUIElementAction, "Common/UI/Disable Custom Highlight UI element")
};

// ---- pictures that stay bright while the interface is dimmed

struct HighlightUIElementsAction : ExtendedTutorialAction {
    std::string _windowType, _windowID;
    std::vector<std::string> _elementPaths, _elementNames;  // pairs
    bool overrideForegroundSorting = false;
    int foregroundSortingOrder = 0;
    std::vector<Ref<Image>> _images;

    void OnInit() override {
        ViewModelBehaviour* window = NeedWindow(_windowType, _windowID);
        // The longer list decides, and the shorter one is filled up with empty strings. With three
        // paths and one name, count is 3 and the second and third names are empty, so both lists
        // can be read with the same index.
        const size_t count = std::max(_elementPaths.size(), _elementNames.size());
        _elementPaths.resize(count);
        _elementNames.resize(count);
        for (size_t i = 0; window && i < count; ++i) {
            Object* element = FindElement(window->Owner(), _elementPaths[i], _elementNames[i]);
            if (element) _images.push_back(element->Get<Image>());
        }
    }
    // Stops at the first that is missing.
    void OnStart() override {
        for (size_t i = 0; i < _images.size(); ++i) {
            if (!_images[i])
                return FinishWithError("Can't find image " +
                                       Colored(_elementPaths[i] + " " + _elementNames[i], "yellow"));
            // Comes after the check of the image, so nothing is dimmed when the list is empty or
            // its first image is missing. It is repeated for each image, with the same sorting
            // order.
            TutorialUIMask& foreground = Helper().SetUIForeground(true);
            if (overrideForegroundSorting) foreground.OverrideSorting(foregroundSortingOrder);
            Helper().SetHighlighted(*_images[i], true);
        }
        Finish();
    }
    ACTION(HighlightUIElementsAction, "Common/UI/Highlight multiple UI elements", _windowType, _windowID, _elementPaths,
           _elementNames, overrideForegroundSorting, foregroundSortingOrder)
};

// The case of a single element. It turns its own path and name into lists of one entry and leaves
// the rest to the base, whose OnStart it inherits.
struct HighlightUIElementAction : HighlightUIElementsAction {
    std::string _elementPath, _elementName;

    void OnInit() override {
        // Must be done before the base's OnInit, which reads the two lists to find the elements.
        _elementPaths = {_elementPath};
        _elementNames = {_elementName};
        HighlightUIElementsAction::OnInit();
        // If the window or the element is missing, the base leaves _images empty and OnStart would
        // finish as if all were well. One empty Ref makes it end with the error instead.
        _images.resize(1);
    }
    ACTION(HighlightUIElementAction, "Common/UI/Highlight UI element", _windowType, _windowID, _elementPath,
           _elementName, overrideForegroundSorting, foregroundSortingOrder)
};

struct DisableHighlightUIElementAction : ElementAction {
    void OnStart() override {
        // A missing element and an element without an Image both give null, so one check covers
        // the two cases.
        auto* image = _element ? _element->Get<Image>() : nullptr;
        if (!image) return FinishWithoutElement("image");
        // The dimming is ended for the whole interface, but only this one image loses its
        // highlight. Others that were highlighted have to be reset by their own actions.
        Helper().SetUIForeground(false);
        Helper().SetHighlighted(*image, false);
        Finish();
    }
    ACTION(DisableHighlightUIElementAction, "Common/UI/Disable Highlight UI element")
};

struct OverrideCanvasSortingAction : ElementAction {
    int _sortingOrder = 0;

    void OnStart() override {
        if (!_element) return FinishWithoutElement("canvas");
        auto* canvas = _element->Get<Canvas>();
        // A canvas is added only if the element has none. When the action runs again on the same
        // element, it finds the canvas from the first time and just gives it the new order.
        DrawAt(canvas ? *canvas : _element->Add<Canvas>(), _sortingOrder);
        Finish();
    }
    ACTION(OverrideCanvasSortingAction, "Common/UI/Override Canvas Sorting", _sortingOrder)
};

}  // namespace game::tutorial
