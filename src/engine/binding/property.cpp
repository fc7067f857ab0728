#include "engine/binding/property.h"

#include "engine/binding/bound_member.h"

namespace engine {

void PropertyBase::Notify() {
    if (!_owner->PropertyChanged.HasListeners()) return;
    if (_name.empty()) _name = BoundNameOf(dynamic_cast<Tracked&>(*_owner), *this);
    if (!_name.empty()) _owner->OnPropertyChanged(_name);
}

}  // namespace engine
