// The show event.
#include "framework/events/catalogue/live_ops_events.h"
#include "liveops/events/i_main_event_lessons.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/constants.h"
#include "save/wallet/i_wallet.h"
#include "tutorial/actions/define_action.h"

namespace game::tutorial {

using namespace engine;

// Without a running show nothing is sent, and the step still finishes, so a lesson doesn't get
// stuck on its statistics.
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
        // Unlike the analytics step, this one needs a show: there is nothing to add the progress
        // to without it, so the step ends with an error.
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

    // Called at the start and again whenever a live event is activated, since the show may begin
    // only after the step does. _isWatching is set only once a show has been found; from then on
    // later activations return early, so ProgressUpdated isn't subscribed to twice.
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

// Until he stands there, and can ride on. Also when that is so from the start.
struct WaitPelkoShowRideAction : TutorialAction {
    std::string step;

    // Both conditions are read afresh on each call. On the right step with an amount of 0 it goes
    // on waiting; a change to 1 finishes it.
    void Check() {
        IShowLessons* show = Get<IMainEventLessons>().Show();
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

// Until he has ridden on, wherever.
struct WaitPelkoShowProgressAction : TutorialAction {
    // A show must be running when the step starts: if there is none, nothing is subscribed to, and
    // later activations aren't watched as in WaitPelkoShowStepAction.
    void OnStart() override {
        if (IShowLessons* show = Get<IMainEventLessons>().Show()) On(show->ProgressUpdated, [this] { Finish(); });
    }
    WAITING_ACTION(WaitPelkoShowProgressAction, "MainLiveOps/Wait for pelko show progress")
};

// Fails when none runs, too.
struct CheckPelkoShowStageWasReachedAction : TutorialAction {
    int stage = 0;

    void Process(float) override {
        const BaseLiveOpsProcessor* show = Get<ILiveOpsesService>().GetActiveProcessor(LiveOpsType::PelkoShow);
        const auto* data = show ? dynamic_cast<const PelkoShowData*>(&show->Data()) : nullptr;
        // Reaching the stage is enough: for stage 3, a MaxReachedStage of 3 or 4 passes and 2
        // fails. Data of another type leaves the pointer null and fails too.
        FinishOrFail(data && data->MaxReachedStage >= stage);
    }
    DECIDING_ACTION(CheckPelkoShowStageWasReachedAction, "MainLiveOps/Check pelko show stage was completed", stage)
};

}  // namespace game::tutorial
