/*
 * Stores a new count or target and refreshes the comparison flags, which are stored values and so
 * must be set before they are announced.
 */
#include "ui/counters/resource_view_model_behaviour.h"

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::ResourceViewModelBehaviour)

namespace game {

void ResourceViewModelBehaviour::Change(int& number, int value, std::string_view name) {
    // The exchange returns the old number, so an equal value ends here without notifying.
    if (std::exchange(number, value) == value) return;
    OnPropertyChanged(name);
    NotEnoughCount = _count < _target;
    EqualCount = _count == _target;
    GreaterCount = _count > _target;
    GreaterOrEqualCount = _count >= _target;
    OnPropertyChanged("NotEnoughCount", "EqualCount", "GreaterCount", "GreaterOrEqualCount");
}

}  // namespace game
