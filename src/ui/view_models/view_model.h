#pragma once

#include "engine/binding/observable_list.h"
#include "engine/binding/property.h"

namespace game {

// A view model that is no component: an item of a list. Its source file says DEFINE_VIEW_MODEL
// (binding/define_bound.h).
class ViewModel : public engine::Tracked, public engine::PropertyNotifier {
    RECORD(ViewModel)
};

}  // namespace game
