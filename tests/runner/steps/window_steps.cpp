#include "engine/scene/object.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "runner/scenario.h"
#include "ui/layers/ui_layer_service.h"
#include "ui/windows/ui_window_base.h"

using namespace engine;

namespace {

// Closes windows until one of these is open, since the order of the windows of events isn't fixed. Returns those that
// were closed.
std::vector<std::string> CloseWindowsUntil(Scenario& scenario, const std::vector<std::string>& wanted,
                                           bool makesMoves) {
    constexpr int kMostTaps = 40, kPatience = 4;
    constexpr float kPause = 1.6f;  // after a move, so that waiting windows may open
    // Some help windows must be read to their end. The last two of these buttons are among the player's moves.
    constexpr const char* kWays[] = {"Close", "Help/Panel/Content/Next", "Dialogue/Next", "Panel/Content/Collect"};
    const std::span ways = std::span(kWays).first(makesMoves ? 2 : 4);
    std::vector<std::string> closed;
    bool isReading = false;  // the same help or dialogue, page by page
    int idle = 0;
    for (int i = 0; i < kMostTaps; ++i) {
        scenario.Run.Wait(idle > 0 ? kPause : 1);
        if (std::ranges::any_of(wanted, [&](const std::string& each) { return scenario.Hands.Sees(each); }))
            return closed;
        // Ignores the buttons of a window below.
        const bool isPanelOpen = !scenario.Hands.TopPanel().empty();
        auto way = std::ranges::find_if(ways, [&](const char* each) {
            return isPanelOpen ? scenario.Hands.SeesOnTop(each) : scenario.Hands.Sees(each);
        });
        if (way != ways.end()) {
            game::UiWindowBase* window = scenario.Run.Get<game::UILayerService>().TopWindow();
            const std::string name = window ? window->Owner().Name : *way;
            if (!std::exchange(isReading, Contains(*way, "Next"))) closed.push_back(name);
            scenario.Hands.Tap(scenario.Hands.Find(*way));
            idle = 0;
        } else if (!makesMoves || ++idle > kPatience || !scenario.MakeMoves()) {
            return closed;
        }
    }
    throw std::runtime_error("the windows don't end: " + Join(closed, ", "));
}

}  // namespace

STEP("close windows") { CloseWindowsUntil(scenario, {}, true); }

STEP("close windows until") {
    std::vector<std::string> wanted = {step.Word()};
    while (step.Take("or")) wanted.push_back(step.Word());
    CloseWindowsUntil(scenario, wanted, true);
}

STEP("expect at most") {
    const size_t most = step.Integer();
    step.Expect("windows");
    std::vector<std::string> closed = CloseWindowsUntil(scenario, {}, false);
    Require(closed.size() <= most, Format("{0} came: {1}", closed.size(), Join(closed, ", ")));
}
