#pragma once

#include <string>

#include "ui/view_models/view_model_behaviour.h"

namespace game {

// A count and its target, with a flag for each way in which they can compare.
class ResourceViewModelBehaviour : public ViewModelBehaviour {
public:
    engine::Property<std::string> Icon{this};
    // These are updated with each change of count or target.
    bool NotEnoughCount = false;
    bool EqualCount = false;
    bool GreaterCount = false;
    bool GreaterOrEqualCount = false;

    int Count() const { return _count; }
    int Target() const { return _target; }
    void SetCount(int count) { Change(_count, count, "Count"); }
    void SetTarget(int target) { Change(_target, target, "Target"); }

    BOUND(Icon, Count, Target, NotEnoughCount, EqualCount, GreaterCount, GreaterOrEqualCount)
    RECORD_FROM(ViewModelBehaviour, ResourceViewModelBehaviour)

private:
    void Change(int& number, int value, std::string_view name);

    int _count = 0;
    int _target = 0;
};

}  // namespace game
