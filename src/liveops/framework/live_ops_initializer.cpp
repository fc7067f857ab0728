/*
 * Brings the live ops up at the first Init and refreshes them at later ones; both begin with
 * CatchUp.
 */
#include "liveops/framework/live_ops_initializer.h"

#include "liveops/framework/bindings/live_opses_bind_service.h"
#include "liveops/framework/machine/live_opses_service.h"
#include "liveops/framework/triggers/activateable_type_tag.h"
#include "liveops/framework/triggers/triggers_processor.h"

namespace game {

using namespace engine;

Task<> LiveOpsInitializer::Init() {
    _liveOpses.CatchUp();
    if (IsInitialized()) {
        _triggers.ProcessTriggers(ActivateableTypeTag::kStartTime);
        _liveOpses.ProcessMapLoaded(false);
        co_return;
    }
    // Comes before the live ops are processed, so that one that starts in these steps also starts
    // what is bound to it.
    _bindings.Initialize();
    _liveOpses.Initialize();
    _liveOpses.ProcessMapLoaded(true);
    for (IStartedWithLiveOps& service : _others) service.Initialize();
    for (std::string_view tag : ActivateableTypeTag::kProcessedAtStart) _triggers.ProcessTriggers(tag);
    MarkInitialized();
}

}  // namespace game
