// Pim's Bell Tour, whose class names begin with PelkoShow.
#include "framework/events/catalogue/live_ops_events.h"
#include "liveops/events/i_main_event_lessons.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "tutorial/actions/define_action.h"

namespace game::tutorial {

using namespace engine;

struct PelkoShowStepAnalyticsEventAction : TutorialAction {
    std::string stepName;

    void OnStart() override {
        if (ITourLessons* show = Get<IMainEventLessons>().Tour()) show->SendAction("tutorial", stepName);
        Finish();
    }
    ACTION(PelkoShowStepAnalyticsEventAction, "Analytics/Send Pelko Show step", stepName)
};

struct AddPelkoShowProgressAction : TutorialAction {
    int progress = 0;

    void OnStart() override {
        ITourLessons* show = Get<IMainEventLessons>().Tour();
        if (!show) return FinishWithError(Format("Tutorial {0}: no show event is running", Name()));
        show->AddProgress(progress);
        Finish();
    }
    ACTION(AddPelkoShowProgressAction, "MainLiveOps/Add pelko show progress", progress)
};

// Finishes only at the moment when the player reaches the step, not if he is there already.
struct WaitPelkoShowStepAction : TutorialAction {
    std::string step;
    bool _isWatching = false;

    void Watch() {
        ITourLessons* show = Get<IMainEventLessons>().Tour();
        if (!show || std::exchange(_isWatching, true)) return;
        On(show->ProgressUpdated, [this, show] { FinishIf(show->CurrentStepID() == step); });
    }
    void OnStart() override {
        Watch();
        On<LiveOpsActivatedEvent>([this](const std::string&) { Watch(); });
    }
    WAITING_ACTION(WaitPelkoShowStepAction, "MainLiveOps/Wait for pelko show step", step)
};

// Waits until the player has reached the step and can pay for the next ride. Finishes at once if that is so already.
struct WaitPelkoShowRideAction : TutorialAction {
    std::string step;

    void Check() {
        ITourLessons* show = Get<IMainEventLessons>().Tour();
        FinishIf(show && show->CurrentStepID() == step &&
                 Get<IWallet>().GetCurrencyAmount(Constants::kPelkoShowCurrency) > 0);
    }
    void OnStart() override {
        On(Get<IWallet>().OnCurrencyChanged, [this](const std::string& id) {
            if (id == Constants::kPelkoShowCurrency) Check();
        });
        Check();
    }
    WAITING_ACTION(WaitPelkoShowRideAction, "MainLiveOps/Wait for a pelko show ride", step)
};

// Waits until the player has taken the next ride.
struct WaitPelkoShowProgressAction : TutorialAction {
    void OnStart() override {
        if (ITourLessons* show = Get<IMainEventLessons>().Tour()) On(show->ProgressUpdated, [this] { Finish(); });
    }
    WAITING_ACTION(WaitPelkoShowProgressAction, "MainLiveOps/Wait for pelko show progress")
};

// Also fails if the event isn't running.
struct CheckPelkoShowStageWasReachedAction : TutorialAction {
    int stage = 0;

    void Process(float) override {
        const BaseLiveOpsProcessor* show = Get<ILiveOpsesService>().GetActiveProcessor(LiveOpsType::PelkoShow);
        const auto* data = show ? dynamic_cast<const PelkoShowData*>(&show->Data()) : nullptr;
        FinishOrFail(data && data->MaxReachedStage >= stage);
    }
    DECIDING_ACTION(CheckPelkoShowStageWasReachedAction, "MainLiveOps/Check pelko show stage was completed", stage)
};

}  // namespace game::tutorial
