#include "liveops/framework/ui/hud/base_live_ops_button_view_model.h"

#include "engine/scene/define_component.h"
#include "ui/effects/bounce_effect_controller.h"
#include "ui/flights/flight_target.h"

DEFINE_COMPONENT(game::BaseLiveOpsButtonViewModel)
DEFINE_COMPONENT(game::BaseLiveOpsButtonWithProgressViewModel)
DEFINE_RECORD(game::BtnDecorationData)

namespace game {

using namespace engine;

void BaseLiveOpsButtonViewModel::Init(std::string id, std::string serviceName, Ref<Object> flightTarget) {
    _id = std::move(id);
    _serviceName = std::move(serviceName);
    _flightTarget = flightTarget;
    if (auto* target = Owner().Get<FlightTarget>()) {
        target->Id = _serviceName;
        target->InstanceId = _id;
    }
    OnInit();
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

float BaseLiveOpsButtonWithProgressViewModel::ProgressFillAmount() const {
    return TargetProgress() < 1 ? 0 : static_cast<float>(CurrentProgress()) / static_cast<float>(TargetProgress());
}

}  // namespace game
