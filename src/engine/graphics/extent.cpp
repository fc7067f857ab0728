/*
 * Caches the steps below an extent and lists them anew when the tree version of its object has
 * changed.
 */
#include "engine/graphics/extent.h"

#include "engine/scene/define_component.h"
#include "engine/scene/object.h"

DEFINE_COMPONENT(engine::Extent)

namespace engine {

const DrawSteps& Extent::Steps() const {
    if (_treeVersion != Owner().TreeVersion()) {
        _steps.clear();
        ListStepsWithin(Owner(), _steps);
        _treeVersion = Owner().TreeVersion();
    }
    return _steps;
}

}  // namespace engine
