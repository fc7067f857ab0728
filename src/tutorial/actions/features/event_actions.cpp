// The show event and the twisted park.
#include "engine/scene/component_classes.h"
#include "framework/events/catalogue/live_ops_events.h"
#include "liveops/events/i_main_event_lessons.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/twisted_park/i_twisted_park_lessons.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "save/config/entities/generator_configs.h"
#include "save/config/entities/source_configs.h"
#include "save/sections/twisted_park_data.h"
#include "simulation/entities/game_entity.h"
#include "tutorial/actions/define_action.h"
#include "ui/sequence/ui_service.h"
#include "ui/windows/ui_window_base.h"

namespace game::tutorial {

using namespace engine;

struct PelkoShowStepAnalyticsEventAction : TutorialAction {
    std::string stepName;

    void OnStart() override {
        if (IShowLessons* show = Get<IMainEventLessons>().Show()) show->SendAction("tutorial", stepName);
        Finish();
    }
    ACTION(PelkoShowStepAnalyticsEventAction, "Analytics/Send Pelko Show step", stepName)
};

struct AddPelkoShowProgressAction : TutorialAction {
    int progress = 0;

    void OnStart() override {
        IShowLessons* show = Get<IMainEventLessons>().Show();
        if (!show) return FinishWithError(Format("Tutorial {0}: no show event is running", Name()));
        show->AddProgress(progress);
        Finish();
    }
    ACTION(AddPelkoShowProgressAction, "MainLiveOps/Add pelko show progress", progress)
};

// Looks only when the show's progress changes.
struct WaitPelkoShowStepAction : TutorialAction {
    std::string step;
    bool _isWatching = false;

    void Watch() {
        IShowLessons* show = Get<IMainEventLessons>().Show();
        if (!show || std::exchange(_isWatching, true)) return;
        On(show->ProgressUpdated, [this, show] { FinishIf(show->CurrentStepID() == step); });
    }
    void OnStart() override {
        Watch();
        On<LiveOpsActivatedEvent>([this](const std::string&) { Watch(); });
    }
    WAITING_ACTION(WaitPelkoShowStepAction, "MainLiveOps/Wait for pelko show step", step)
};

// Fails when none runs, too.
struct CheckPelkoShowStageWasReachedAction : TutorialAction {
    int stage = 0;

    void Process(float) override {
        const BaseLiveOpsProcessor* show = Get<ILiveOpsesService>().GetActiveProcessor(LiveOpsType::PelkoShow);
        const auto* data = show ? dynamic_cast<const PelkoShowData*>(&show->Data()) : nullptr;
        FinishOrFail(data && data->MaxReachedStage >= stage);
    }
    DECIDING_ACTION(CheckPelkoShowStageWasReachedAction, "MainLiveOps/Check pelko show stage was completed", stage)
};

struct CollectParkLiveOpsRewardsAction : TutorialAction {
    void OnStart() override {
        Get<ITwistedParkLessons>().CollectLiveOpsRewards();
        Finish();
    }
    ACTION(CollectParkLiveOpsRewardsAction, "TwistedPark/CollectParkLiveOpsRewardsAction")
};

struct ShowTwistedAreaHealedPopupAction : ExtendedTutorialAction {
    static constexpr int kPriority = 400;

    void OnStart() override {
        if (auto type = NeedWindowType("ParkHealingLiveOpsEndedPopup"))
            Get<UIService>().ShowWindow(*type, nullptr, kPriority);
        Finish();
    }
    ACTION(ShowTwistedAreaHealedPopupAction, "TwistedPark/Show healed popup")
};

// Fails when the area that was unlocked last has none.
struct TryGetJustUnlockedTwistedGeneratorAction : TutorialAction {
    std::string Key;

    void OnStart() override {
        const TwistedParkData* park = Get<TwistedParkDataProvider>().Data.Get();
        if (!park || park->AreasData.UnlockedAreasIndices.empty()) return Fail();
        std::shared_ptr<Area> area = Get<IEntityMap>().GetArea(park->AreasData.UnlockedAreasIndices.back());
        if (!area) return Fail();
        for (const LevelCell* cell : area->Cells()) {
            GameEntity* entity = cell->Entity();
            if (!entity || !dynamic_cast<const TwistedGeneratorConfig*>(entity->Config)) continue;
            AddData(Key, entity->Shared(), false);
            return Finish();
        }
        Fail();
    }
    DECIDING_ACTION(TryGetJustUnlockedTwistedGeneratorAction, "TwistedPark/Find just unlocked generator", Key)
};

// The park uses them by itself.
struct UseLeftHealingItemsAction : TutorialAction {
    void OnStart() override { Finish(); }
    ACTION(UseLeftHealingItemsAction, "TwistedPark/Use left healing items")
};

}  // namespace game::tutorial
