#include "liveops/framework/live_ops_initializer.h"

#include "engine/tasks/wait.h"
#include "liveops/framework/bindings/live_opses_bind_service.h"
#include "liveops/framework/machine/live_opses_service.h"
#include "liveops/framework/triggers/activateable_type_tag.h"
#include "liveops/framework/triggers/triggers_processor.h"

namespace game {

using namespace engine;

namespace {

// Houses hand over one thing in each frame. What that earns is seen before the next event introduces itself.
Task<> CatchUp(Ref<LiveOpsesService> liveOpses) {
    constexpr int kFrames = 90;
    liveOpses->BeginCatchingUp();
    for (int frame = 0; frame < kFrames; ++frame) co_await NextFrame();
    if (liveOpses) liveOpses->EndCatchingUp();
}

}  // namespace

Task<> LiveOpsInitializer::Init() {
    CatchUp(Ref(_liveOpses)).Forget();
    if (IsInitialized()) {
        _triggers.ProcessTriggers(ActivateableTypeTag::kStartTime);
        _liveOpses.ProcessMapLoaded(false);
        co_return;
    }
    _bindings.Initialize();
    _liveOpses.Initialize();
    _liveOpses.ProcessMapLoaded(true);
    for (IStartedWithLiveOps& service : _others) service.Initialize();
    for (std::string_view tag : ActivateableTypeTag::kProcessedAtStart) _triggers.ProcessTriggers(tag);
    MarkInitialized();
}

}  // namespace game
