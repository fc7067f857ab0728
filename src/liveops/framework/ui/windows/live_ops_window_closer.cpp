#include "liveops/framework/ui/windows/live_ops_window_closer.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "liveops/framework/ui/windows/live_ops_subjects.h"
#include "ui/windows/ui_window_base.h"

DEFINE_COMPONENT(game::LiveOpsWindowCloser)

namespace game {

using namespace engine;

void LiveOpsWindowCloser::Init(const std::string& id) {
    if (!_liveOpses) return LogError("Component wasn't injected on GO " + Owner().Name);
    const BaseLiveOpsProcessor* processor = _liveOpses->TryGetProcessor(id);
    if (!processor) return LogError("Can't find processor for id " + id);
    Init(*processor);
}

void LiveOpsWindowCloser::Init(const BaseLiveOpsProcessor& processor) {
    if (_window) _window->Subject = RunOf(processor);
}

}  // namespace game
