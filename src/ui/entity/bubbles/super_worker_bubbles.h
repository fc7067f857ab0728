#pragma once

#include "framework/utils/time_info.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// Over a super worker who is busy: how much of his time is left.
class SuperWorkerBarViewModel : public ViewModelBehaviour {
public:
    engine::Property<float> Progress{this};

    BOUND(Progress)
    RECORD_FROM(ViewModelBehaviour, SuperWorkerBarViewModel)
};

// Over the thing that a super worker is working on.
class SuperWorkerInProgressViewModel : public ViewModelBehaviour {
public:
    engine::Property<TimeInfo> Time{this};

    BOUND(Time)
    RECORD_FROM(ViewModelBehaviour, SuperWorkerInProgressViewModel)
};

// Over a job that a super worker could take.
class EntityBubbleCanUseSuperWorkerViewModel : public ViewModelBehaviour {
    RECORD_FROM(ViewModelBehaviour, EntityBubbleCanUseSuperWorkerViewModel)
};

}  // namespace game
