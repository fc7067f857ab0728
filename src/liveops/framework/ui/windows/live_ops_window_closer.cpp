#include "liveops/framework/ui/windows/live_ops_window_closer.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "liveops/framework/base_live_ops_processor.h"
#include "liveops/framework/i_live_opses_service.h"
#include "ui/windows/ui_window_base.h"

DEFINE_COMPONENT(game::LiveOpsWindowCloser)

namespace game {

using namespace engine;

void LiveOpsWindowCloser::Init(const std::string& id) {
    if (!_liveOpses) return LogError("Component wasn't injected on GO " + Owner().Name);
    _processor = _liveOpses->TryGetProcessor(id);
    if (!_processor) LogError("Can't find processor for id " + id);
}

void LiveOpsWindowCloser::OnUpdate() {
    if (_processor && _window && (_processor->GetRemainingTime() < 1 || !_processor->IsRunning())) _window->Close();
}

}  // namespace game
