// Lets a tap on an entity do something else than open its popup.
#include "board/input/limiters.h"
#include "controllers/i_entity_controller.h"
#include "framework/routes/i_app_router.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"
#include "tutorial/actions/define_action.h"
#include "ui/help/tutorial_boosters_help_view_model.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/windows/i_ui_manager.h"

namespace game::tutorial {

using namespace engine;

// Without resetOnCleanup the override stays after the action's end, and answers every later tap too.
struct OverrideClickAction : ExtendedTutorialAction {
    std::string entityKey;  // if empty, or if there is no such entity, a tap on any entity counts
    bool isPersistent = false, fromIndex = false, resetOnCleanup = false;
    SHARED_FIELDS(entityKey, isPersistent, fromIndex, resetOnCleanup)

    // Weak, because the tap system owns the override, and the override holds this action.
    ClickOverride::weak_type _override;

    virtual void OnClick(GameEntityView& view) = 0;

    void OnStart() override {
        EntityPtr entity = entityKey.empty() ? nullptr : FindEntity(entityKey, isPersistent, fromIndex);
        auto handler = std::make_shared<ClickOverride::element_type>(
            [self = Share(this)](GameEntityView& view) { self->OnClick(view); });
        _override = handler;
        Get<IClickOverrider>().AddClickOverride(handler, entity ? entity->View.Get() : nullptr);
    }
    void OnCleanup() override {
        ClickOverride handler = _override.lock();
        if (resetOnCleanup && handler) Get<IClickOverrider>().RemoveClickOverride(handler);
    }
    // If the work fails, that is logged, and the action goes on waiting for a tap.
    static Task<> FinishAfter(Task<> work, std::shared_ptr<OverrideClickAction> self) {
        co_await work;
        self->Finish();
    }
};

struct OpenBoosterHelpWindowOverrideClickAction : OverrideClickAction {
    std::string boosterId;

    void OnClick(GameEntityView&) override {
        FinishAfter(OpenBoosterHelp(Get<IUiManager>(), boosterId), Share(this)).Forget();
    }
    WAITING_ACTION(OpenBoosterHelpWindowOverrideClickAction, "Entities/Override entity click with Booster Help",
                   boosterId)
};

struct OpenMergeHelpWindowOverrideClickAction : OverrideClickAction {
    std::string itemName;
    int baseValue = 0, mergeValue = 0;

    void OnClick(GameEntityView&) override {
        QueueMergeHelp(Get<UIService>(), itemName, baseValue, mergeValue);
        Finish();
    }
    WAITING_ACTION(OpenMergeHelpWindowOverrideClickAction, "Entities/Override entity click with Merge Help Open Window",
                   itemName, baseValue, mergeValue)
};

struct OpenWindowOverrideClickAction : OverrideClickAction {
    std::string windowName;

    void OnClick(GameEntityView&) override {
        if (std::optional<WindowType> type = NeedWindowType(windowName))
            Get<IUiManager>().ShowInstanceAsync(*type).Forget();
        Finish();
    }
    WAITING_ACTION(OpenWindowOverrideClickAction, "Entities/Override entity click with Open Window", windowName)
};

struct UseCollectableOverrideClickAction : OverrideClickAction {
    void OnClick(GameEntityView& view) override {
        FinishAfter(Get<IEntityController>().CollectEntities(view.X(), view.Y(), true), Share(this)).Forget();
    }
    WAITING_ACTION(UseCollectableOverrideClickAction, "Entities/Override entity click with Collect")
};

// Runs a route, such as "Entity/Collect?x=4&y=5". With an empty route the step never ends.
struct CommandOverrideClickAction : OverrideClickAction {
    std::string command;

    void OnStart() override {
        if (!command.empty()) OverrideClickAction::OnStart();
    }
    void OnClick(GameEntityView&) override {
        Get<IAppRouter>().Run(command).Forget();
        Finish();
    }
    WAITING_ACTION(CommandOverrideClickAction, "Entities/Override entity click with Command", command)
};

struct ResetClickOverrideAction : TutorialAction {
    void OnStart() override {
        Get<IClickOverrider>().ResetClickOverrides();
        Finish();
    }
    ACTION(ResetClickOverrideAction, "Entities/Reset click override")
};

struct SetAutoCollectableStateAction : TutorialAction {
    bool _isForced = false;

    void OnStart() override { FinishWithError(Format("Tutorial {0}: the game has no such state to set", Name())); }
    ACTION(SetAutoCollectableStateAction, "Set autocollectables force state", _isForced)
};

}  // namespace game::tutorial
