// The HUD's panels, and windows by the names of their classes.
#include "controllers/ui/dialogue_windows.h"
#include "features/progression/quests/quest_service.h"
#include "features/progression/quests/ui/story/quest_panel_view_model.h"
#include "map/areas/area.h"
#include "map/i_entity_map.h"
#include "map/view/areas/level_area_view.h"
#include "tutorial/actions/define_action.h"
#include "ui/entity/popups/entities_popups_manager.h"
#include "ui/hud/currencies/currencies_panel_view_model.h"
#include "ui/hud/energy/energy_panel_state_controller.h"
#include "ui/hud/energy/energy_panel_view_model.h"
#include "ui/hud/game_ui_view_model.h"
#include "ui/hud/panels/game_ui_animation_controller.h"
#include "ui/sequence/ui_service.h"

namespace game::tutorial {

using namespace engine;

// Brings panels back. In spite of its name, panelsToHide says here which panels are to be shown,
// with the same values that HideUIPanelsAction takes.
struct ShowUIPanelsAction : TutorialAction {
    TutorialDialogueHiddenPanels panelsToHide = TutorialDialogueHiddenPanels::None;

    void OnStart() override {
        GameUIAnimationController& panels = Get<GameUIViewModel>().AnimationController();
        switch (panelsToHide) {
            case TutorialDialogueHiddenPanels::Left: panels.ShowLeftPanels(); break;
            case TutorialDialogueHiddenPanels::Right: panels.ShowRightPanels(); break;
            case TutorialDialogueHiddenPanels::All: panels.ShowAll(); break;
            // A valid choice that changes nothing. The step still finishes.
            case TutorialDialogueHiddenPanels::None: break;
            // Reached only by a value outside the four named ones. The exception leaves OnStart
            // before Finish is called.
            default: throw std::out_of_range("panelsToHide");
        }
        Finish();
    }
    ACTION(ShowUIPanelsAction, "UI/Show panels", panelsToHide)
};

// The counterpart of ShowUIPanelsAction: what Left hides here, Left brings back there. Nothing is
// restored when this action ends, so a lesson that hides panels needs a step that shows them
// again.
struct HideUIPanelsAction : TutorialAction {
    TutorialDialogueHiddenPanels panelsToHide = TutorialDialogueHiddenPanels::None;

    void OnStart() override {
        GameUIAnimationController& panels = Get<GameUIViewModel>().AnimationController();
        switch (panelsToHide) {
            case TutorialDialogueHiddenPanels::Left: panels.HideLeftPanels(); break;
            case TutorialDialogueHiddenPanels::Right: panels.HideRightPanels(); break;
            case TutorialDialogueHiddenPanels::All: panels.HideAll(); break;
            case TutorialDialogueHiddenPanels::None: break;
            default: throw std::out_of_range("panelsToHide");
        }
        Finish();
    }
    ACTION(HideUIPanelsAction, "UI/Hide panels", panelsToHide)
};

// Keeps a quest on top of the HUD's list, which can't be scrolled meanwhile. An empty id ends that.
struct HighlightQuestElementAction : TutorialAction {
    std::string questID;

    void OnStart() override {
        QuestPtr quest = questID.empty() ? nullptr : Get<QuestService>().GetProgressiveQuest(questID);
        // The quest is null both for an empty id and for one that isn't found. Only the second is
        // reported, so a null that gets as far as SetHighlightQuest means that the highlight is to
        // end.
        if (!quest && !questID.empty()) return LogError("Can't find quest " + questID, Place);
        Get<QuestPanelViewModel>().SetHighlightQuest(quest.get());
        Finish();
    }
    ACTION(HighlightQuestElementAction, "UI/Highlight quest preview element", questID)
};

struct UnlockEnergyButtonAction : TutorialAction {
    void OnStart() override {
        // The lock belongs to the energy panel's state controller, which is reached through the
        // HUD's view models. This action keeps no state of its own and doesn't lock the button
        // again when it ends.
        Get<GameUIViewModel>().CurrenciesPanel().MainPanel().EnergyPanelViewModel()->StateController().Unlock();
        Finish();
    }
    ACTION(UnlockEnergyButtonAction, "UI/Unlock energy button")
};

// Offers an area for unlocking by its index on the map. It doesn't wait for the player's answer:
// the step finishes as soon as the popup has been requested.
struct ShowAreaUnlockUIAction : TutorialAction {
    int index = 0;

    void OnStart() override {
        std::shared_ptr<Area> area = Get<IEntityMap>().GetArea(index);
        // The popup is skipped if the area doesn't exist, is already unlocked or has no view. None
        // of these is an error here, so a lesson that is played after the area was unlocked simply
        // goes on. The null check must stay first, because the other two read the area.
        if (area && !area->IsUnlocked() && area->AreaView)
            Get<GameUIViewModel>().EntitiesPopupsManager().ShowLevelAreaUnlockPopup(*area->AreaView);
        Finish();
    }
    ACTION(ShowAreaUnlockUIAction, "UI/Show area unlock popup", index)
};

// Only queues the window, and doesn't wait until it is open.
struct OpenWindowAction : ExtendedTutorialAction {
    std::string _windowName;

    // All the work is done in OnInit, so the window is queued when the action is initialised and
    // not when it is started.
    void OnInit() override {
        // A name without a window type gives an empty optional. Then nothing is queued, but the
        // action finishes all the same.
        if (std::optional<WindowType> type = NeedWindowType(_windowName))
            Get<UIService>().ShowWindow(*type, nullptr, kInputPriority);
        Finish();
    }
    ACTION(OpenWindowAction, "Common/UI/Open window", _windowName)
};

}  // namespace game::tutorial
