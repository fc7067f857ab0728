#pragma once

#include <string>

#include "engine/binding/property.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

// Over a house that isn't finished: how many of its parts have been put in.
class HouseBubbleIdleViewModel : public ViewModelBehaviour {
public:
    engine::Property<std::string> PartIcon{this};
    engine::Property<int> PartCount{this};
    engine::Property<int> PartsNeeded{this};
    engine::Property<bool> NeedsWorker{this};

    BOUND(PartIcon, PartCount, PartsNeeded, NeedsWorker)
    RECORD_FROM(ViewModelBehaviour, HouseBubbleIdleViewModel)
};

class HouseBubbleAfterBuiltViewModel : public ViewModelBehaviour {
    RECORD_FROM(ViewModelBehaviour, HouseBubbleAfterBuiltViewModel)
};

}  // namespace game
