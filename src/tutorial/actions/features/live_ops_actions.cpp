// Lets a tutorial end together with the event that it explains.
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "save/sections/live_ops_data.h"
#include "tutorial/actions/define_action.h"
#include "tutorial/running/tutorial_service.h"

namespace game::tutorial {

using namespace engine;

// Finishes when the event has stopped running.
struct ControlLiveOpsStateAction : TutorialAction {
    LiveOpsType liveOpsType{};
    const BaseLiveOpsProcessor* _processor = nullptr;  // processors live as long as the scene
    // Set by a newer action with the same ID or by DisableLiveOpsControlAction. They only raise
    // the flag; the marked action fails in its own Process, not inside their loop over the active
    // actions.
    bool _markedForDisable = false;

    void ReportNone() const {
        LogError(Format("Not found active LiveOps of type {0}. Aborting tutorial {1}. Ignore if {0} went on Cooldown",
                        ToText(liveOpsType), ID()),
                 Place);
    }
    void OnStart() override {
        for (const auto& record : Get<LiveOpsDataProvider>().Data->LiveOpsesData) {
            auto* liveOp = record ? Get<ILiveOpsesService>().TryGetProcessor(record->ID) : nullptr;
            // Known but stopped events are skipped, so _processor is running when it is stored,
            // and the step can finish only after that has changed.
            if (!liveOp || !liveOp->IsRunning() || liveOp->Config().Type != liveOpsType) continue;
            // A further match is logged but not taken: with running events A and B in save order,
            // A stays in _processor and the end of B doesn't finish the step.
            if (_processor)
                LogError(Format("Found multiple active liveopses of type {0}: [{1}] and [{2}]", ToText(liveOpsType),
                                _processor->Id(), liveOp->Id()));
            if (!_processor) _processor = liveOp;
        }
        if (!_processor) {
            ReportNone();
            return Finish();
        }
        // Reached only if an event was found, so a start without one leaves older actions with the
        // same ID alone.
        for (const auto& other : Get<TutorialService>().ActiveTutorialActions()) {
            auto* control = dynamic_cast<ControlLiveOpsStateAction*>(other.get());
            if (control && control != this && control->ID() == ID()) control->_markedForDisable = true;
        }
    }
    void Process(float) override {
        // Tested before the event, so a marked action fails even if its event has stopped too.
        if (_markedForDisable) return Fail();
        FinishIf(_processor && !_processor->IsRunning());
    }
    DECIDING_ACTION(ControlLiveOpsStateAction, "LiveOps/Control live ops state", liveOpsType)
};

// Lets the ControlLiveOpsStateActions of the same tutorial fail.
struct DisableLiveOpsControlAction : TutorialAction {
    void OnStart() override {
        for (const auto& other : Get<TutorialService>().ActiveTutorialActions()) {
            auto* control = dynamic_cast<ControlLiveOpsStateAction*>(other.get());
            // Compares the parent and not the ID, so control actions for different event types are
            // marked together.
            if (control && control->ParentInfo == ParentInfo) control->_markedForDisable = true;
        }
        Finish();
    }
    ACTION(DisableLiveOpsControlAction, "LiveOps/Disable liveops control")
};

}  // namespace game::tutorial
