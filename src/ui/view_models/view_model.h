#pragma once

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"

namespace game {

// A view model that isn't a component, such as an item in a list. Its source file needs DEFINE_VIEW_MODEL
// (binding/define_bound.h).
class ViewModel : public engine::Tracked, public engine::PropertyNotifier {
    RECORD(ViewModel)
};

}  // namespace game
