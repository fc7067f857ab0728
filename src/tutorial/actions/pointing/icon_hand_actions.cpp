// A hand that drags an icon through a window.
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/helper/hand_demonstration.h"
#include "tutorial/helper/tutorial_helper.h"
#include "ui/view_models/icon_path.h"
#include "ui/windows/i_ui_manager.h"

namespace game::tutorial {

using namespace engine;

// Creates the hand and finishes at once, while the hand stays in the window. Later actions can
// reach it only through viewKey, so without a key the kinds based on IconHandAction can't stop or
// remove it.
struct CreateUIViewAction : ExtendedTutorialAction {
    std::string windowType, windowId;
    std::string entityID;  // its icon is dragged
    std::string startingElementPath, targetElementPath;
    Vector3 startPositionOffset, targetPositionOffset;
    std::string viewKey;

    // Looks for the path inside the window. A path that isn't found is logged and replaced by the
    // given position, so that the hand still appears.
    Vector3 PositionOf(const Object& window, const std::string& path, Vector3 otherwise) const {
        if (Object* element = FindElement(window, path, {})) return element->Position();
        LogError("Can't find element with path " + path, Place);
        return otherwise;
    }
    void OnStart() override {
        ViewModelBehaviour* model = NeedWindow(windowType, windowId);
        // The hand is spawned inside the window, so without one there is nothing to create. The
        // key isn't stored either.
        if (!model) return Finish();
        Object& window = model->Owner();
        const Vector3 start = PositionOf(window, startingElementPath, {});
        const Vector3 target = PositionOf(window, targetElementPath, window.Position());  // the screen's middle
        // The offsets are added after the fallback has been chosen. If the target is missing, the
        // window is at (900, 500, 0) and the offset is (0, -100, 0), the hand moves towards (900,
        // 400, 0).
        TutorialUIView& hand = Helper().SpawnUIView(window, start + startPositionOffset, target + targetPositionOffset,
                                                    IconPathOf(Get<IConfigManager>(), entityID));
        // The false has to agree with the one in NeedHand, which looks the key up again.
        if (!viewKey.empty()) AddData(viewKey, &hand, false);
        Finish();
    }
    ACTION(CreateUIViewAction, "UI/Create UI view", windowType, windowId, entityID, startingElementPath,
           startPositionOffset, targetElementPath, targetPositionOffset, viewKey)
};

struct IconHandAction : ExtendedTutorialAction {
    std::string viewKey;
    SHARED_FIELDS(viewKey)

    TutorialUIView* NeedHand() const {
        // Read as a plain Component first and cast afterwards. That lets the message tell a key
        // without a view from a key that holds some other kind of component.
        Component* view = HasData(viewKey, false) ? GetData(viewKey, false).View<Component>() : nullptr;
        auto* hand = dynamic_cast<TutorialUIView*>(view);
        if (!hand)
            LogError(Format("UI view with id {0} {1}", viewKey, view ? "is not TutorialUIView" : "not found"), Place);
        return hand;
    }
};

struct DestroyUIViewAction : IconHandAction {
    void OnStart() override {
        // Destroys the whole object and not just the component. A ControlManufacturingDragAction
        // that waits on this hand then finds its Ref empty and finishes.
        if (TutorialUIView* hand = NeedHand()) hand->Owner().Destroy();
        Finish();
    }
    ACTION(DestroyUIViewAction, "UI/Destroy UI view")
};

// Hides the hand while the player himself drags something in the window of a house. Finishes when the hand is removed.
struct ControlManufacturingDragAction : IconHandAction {
    // A Ref, because another action may destroy the hand while this one is still waiting.
    Ref<TutorialUIView> _hand;
    bool _isDragging = false;

    // Looked up only once, so the hand must exist when this action is initialised. If it doesn't,
    // the first Process finishes the action.
    void OnInit() override { _hand = NeedHand(); }
    void Process(float) override {
        if (!_hand) return Finish();
        const bool isDragging = Get<IUiManager>().InstanceOf<ManufacturingPopupViewModel>().DragActive();
        // Stores the new state and compares it with the previous one, so the animation is switched
        // only on a change. For the states false, true, true, false it is stopped at the second,
        // left alone at the third and started again at the fourth.
        if (std::exchange(_isDragging, isDragging) == isDragging) return;
        isDragging ? _hand->StopAnimation() : _hand->StartAnimation();
    }
    WAITING_ACTION(ControlManufacturingDragAction, "UI/Manufacturing/Control view ui")
};

}  // namespace game::tutorial
