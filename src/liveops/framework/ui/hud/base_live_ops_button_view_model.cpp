#include "liveops/framework/ui/hud/base_live_ops_button_view_model.h"

#include "engine/scene/define_component.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "ui/effects/bounce_effect_controller.h"
#include "ui/flights/flight_target.h"

DEFINE_COMPONENT(game::BaseLiveOpsButtonViewModel)
DEFINE_COMPONENT(game::BaseLiveOpsButtonWithProgressViewModel)
DEFINE_RECORD(game::BtnDecorationData)

namespace game {

using namespace engine;

void BaseLiveOpsButtonViewModel::Init(std::string id, std::string serviceName, Ref<Object> flightTarget) {
    _id = std::move(id);
    _flightTarget = flightTarget;
    SetServiceName(std::move(serviceName));
    OnInit();
}

void BaseLiveOpsButtonViewModel::SetServiceName(std::string serviceName) {
    _serviceName = std::move(serviceName);
    if (auto* target = Owner().Get<FlightTarget>()) {
        target->Id = _serviceName;
        target->InstanceId = _id;
    }
}

void BaseLiveOpsButtonViewModel::ShowTimeOf(const BaseLiveOpsProcessor& liveOp, int duration) {
    LiveOpsStatus status = liveOp.Data().Status;
    bool hasRunOut = status == LiveOpsStatus::Rewards || status == LiveOpsStatus::Finished;
    Timer = liveOp.IsPlayable() ? liveOp.TimeLeft() : TimeSpan::FromSeconds(hasRunOut ? 0 : duration);
}

Vector3 BaseLiveOpsButtonViewModel::SplineTargetPosition() const {
    const Object& level = _flightTarget ? *_flightTarget : Owner();
    return {Owner().Position().X, level.Position().Y, 0};
}

void BaseLiveOpsButtonWithProgressViewModel::SetTargetProgress(int value) {
    if (std::exchange(_targetProgress, value) != value) OnPropertyChanged("TargetProgress", "ProgressFillAmount");
}

void BaseLiveOpsButtonWithProgressViewModel::SetCurrentProgress(int value) {
    if (std::exchange(_currentProgress, value) != value) OnPropertyChanged("CurrentProgress", "ProgressFillAmount");
}

void BaseLiveOpsButtonWithProgressViewModel::ShowProgress(int level, int progress, int maximum) {
    if (_progressAnimator) return _progressAnimator->AnimateProgress(*this, level, progress, maximum);
    SetCurrentProgress(progress);
    SetTargetProgress(maximum);
}

float BaseLiveOpsButtonWithProgressViewModel::ProgressFillAmount() const {
    return TargetProgress() < 1 ? 0 : static_cast<float>(CurrentProgress()) / static_cast<float>(TargetProgress());
}

}  // namespace game
