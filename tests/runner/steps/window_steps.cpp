#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "runner/scenario.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/sequence/announcements.h"
#include "ui/sequence/i_game_sequence_service.h"
#include "ui/windows/ui_window_base.h"

using namespace engine;

namespace {

// Some moves, for which announcements wait. False when there is none.
bool Play(Scenario& scenario) {
    if (scenario.Run.Get<game::IGameSequenceService>().Announcements().IsEmpty()) return false;
    for (int i = 0; i < 5; ++i) scenario.Run.Get<game::IEventRouter>().Trigger<game::MoveEvent>({});
    return true;
}

// Events open their windows one after another, in no order that a scenario should know. Gives those that it closed.
std::vector<std::string> CloseWindowsUntil(Scenario& scenario, const std::string& wanted, bool comeAll = true) {
    constexpr size_t kMostWindows = 20;
    std::vector<std::string> closed;
    while (closed.size() < kMostWindows) {
        scenario.Run.Wait(1);
        if (!wanted.empty() && scenario.Hands.Sees(wanted)) return closed;
        // Some help must be read to its end.
        const char* way = scenario.Hands.Sees("Close") ? "Close" : "Help/Panel/Content/Next";
        if (!scenario.Hands.Sees(way)) {
            if (!comeAll || !Play(scenario)) return closed;
            continue;
        }
        game::UiWindowBase* window = scenario.Run.Get<game::UILayerService>().TopWindow();
        closed.push_back(window ? window->Owner().Name : way);
        scenario.Hands.Tap(scenario.Hands.Find(way));
    }
    throw std::runtime_error("the windows don't end");
}

}  // namespace

STEP("close windows") { CloseWindowsUntil(scenario, {}); }

STEP("close windows until") { CloseWindowsUntil(scenario, step.Word()); }

STEP("expect at most") {
    const size_t most = step.Integer();
    step.Expect("windows");
    std::vector<std::string> closed = CloseWindowsUntil(scenario, {}, false);
    Require(closed.size() <= most, Format("{0} came: {1}", closed.size(), Join(closed, ", ")));
}
