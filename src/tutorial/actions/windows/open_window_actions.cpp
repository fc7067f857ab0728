// Opens the window of a feature. Steps that only queue a window finish before it is open.
#include "features/animals/ui/aviary/aviary_unlock_info_view_model.h"
#include "features/harbor/ui/window/harbor_help_view_model.h"
#include "features/manufacturing/ui/window/manufacturing_popup_view_model.h"
#include "features/progression/quests/ui/lists/quests_view_model.h"
#include "liveops/islands/i_live_ops_islands_service.h"
#include "liveops/islands/ui/main_chain/live_ops_island_main_chain_view_model.h"
#include "map/travel/ui/change_map_level_popup_view_model.h"
#include "simulation/entities/game_entity.h"
#include "tutorial/actions/define_action.h"
#include "ui/help/tutorial_boosters_help_view_model.h"
#include "ui/help/tutorial_help_view_model.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/i_ui_manager.h"

namespace game::tutorial {

using namespace engine;

struct OpenBoosterHelpWindowAction : TutorialAction {
    std::string boosterId;

    void OnStart() override {
        // The task is dropped with Forget, so the step finishes without waiting for the help. A
        // next step that works on this window can't count on it being there yet.
        OpenBoosterHelp(Get<IUiManager>(), boosterId).Forget();
        Finish();
    }
    ACTION(OpenBoosterHelpWindowAction, "UI/Open Booster Help", boosterId)
};

struct OpenMergeHelpWindowAction : TutorialAction {
    std::string itemId;  // the page of the help
    int baseValue = 0, mergeValue = 0;
    std::string characterId;

    void OnInit() override {
        // The request only goes into a queue, so the Finish after it doesn't mean that the window
        // is open.
        QueueMergeHelp(Get<UIService>(), itemId, baseValue, mergeValue, characterId);
        Finish();
    }
    ACTION(OpenMergeHelpWindowAction, "UI/Open merge help window", itemId, baseValue, mergeValue, characterId)
};

struct OpenHarborHelpWindowAction : TutorialAction {
    HarborPanels panel{};

    void OnInit() override {
        OpenHarborHelp(Get<IUiManager>(), panel).Forget();
        Finish();
    }
    ACTION(OpenHarborHelpWindowAction, "UI/Open harbor help window", panel)
};

struct OpenMapTravelWindowAction : TutorialAction {
    void OnInit() override {
        // Init has to be called on the window itself, so the result is taken here instead of being
        // dropped with Forget. Finish comes after Init.
        Get<IUiManager>().ShowInstanceAsync<ChangeMapLevelPopupViewModel>().Result()->Init();
        Finish();
    }
    ACTION(OpenMapTravelWindowAction, "UI/Open map travel window")
};

struct OpenAviaryLockWindowAction : ExtendedTutorialAction {
    std::string aviaryID;

    void OnInit() override {
        EntityPtr aviary = FindEntityWithId(aviaryID);
        // The null test must come first, because the type is read through the pointer. An entity
        // of another type gives the same message as a missing one.
        if (!aviary || aviary->Type != EntityType::Aviary)
            return FinishWithError("Not found aviary with id " + aviaryID);
        Get<IUiManager>().ShowInstanceAsync<AviaryUnlockInfoViewModel>().Result()->SetEntity(*aviary);
        Finish();
    }
    ACTION(OpenAviaryLockWindowAction, "UI/Open aviary lock window", aviaryID)
};

struct OpenManufacturingWindowAction : ExtendedTutorialAction {
    std::string houseId;

    void OnStart() override {
        EntityPtr house = FindEntityWithId(houseId);
        if (!house) return FinishWithError("Not found entity with id " + houseId);
        // Unlike in the aviary step, a wrong type has a message of its own, so the log tells an
        // unknown id from the id of some other entity.
        if (house->Type != EntityType::House)
            return FinishWithError(Format("Entity with id {0} is not House", houseId));
        // The callback may run after OnStart has returned, so it captures house by value. A
        // reference would point to a local that is gone.
        Get<UIService>().ShowWindow<ManufacturingPopupViewModel>(
            [house](ManufacturingPopupViewModel& window) { window.Init(house, false); });
        Finish();
    }
    ACTION(OpenManufacturingWindowAction, "Manufacturing/Open manufacturing window", houseId)
};

// Opens the window for the goal of the event island that is running.
struct OpenMainChainWindowAction : TutorialAction {
    void OnStart() override {
        // With no active expedition nothing is shown, but the step still finishes. The callback
        // holds only a pointer to the config, which must stay alive until the window is
        // initialised.
        if (const ExpeditionConfig* expedition = Get<ILiveOpsIslandsService>().ActiveExpedition())
            Get<UIService>().ShowWindow<LiveOpsIslandMainChainViewModel>(
                [expedition](LiveOpsIslandMainChainViewModel& window) { window.Init(*expedition); });
        Finish();
    }
    ACTION(OpenMainChainWindowAction, "UI/Open main chain window")
};

struct SelectDailyQuestTabAction : TutorialAction {
    void OnStart() override {
        // The tab is chosen by position, so this relies on the daily quests being the first tab.
        // The step doesn't open the window itself.
        Get<IUiManager>().InstanceOf<QuestsViewModel>().SelectTab(0);
        Finish();
    }
    ACTION(SelectDailyQuestTabAction, "UI/Select daily quest tab")
};

}  // namespace game::tutorial
