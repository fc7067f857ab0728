#include "debug/tools/crash_report_tester.h"

#include <stdexcept>

#include "engine/scene/define_component.h"

DEFINE_COMPONENT(game::CrashReportTester)

namespace game {

using namespace engine;

void CrashReportTester::OnUpdate() {
    constexpr int kQuietFrames = 60;
    if (!IsActive || _framesLeft-- > 0) return;
    _framesLeft = kQuietFrames;
    throw std::runtime_error("test exception please ignore");
}

}  // namespace game
