// "double taps everywhere": on each screen that three taps lead to, every button and each kind of thing on the board is
// tapped twice on one spot. The second tap was decided on with the first, so it must do nothing that one alone doesn't.
#include <fstream>
#include <list>
#include <map>

#include "engine/scene/scenes.h"
#include "engine/ui/control.h"
#include "engine/ui/layout/frame.h"
#include "runner/scenario.h"
#include "runner/touches/sights.h"
#include "runner/touches/tally.h"

using namespace engine;

namespace {

constexpr float kTap = 0.117f;
constexpr float kGaps[] = {0.25f, 0.5f};  // seconds from press to press

// The same button of another card, or the same kind of thing, counts as known.
std::string KindOf(std::string name) {
    std::erase_if(name, [](char letter) { return letter >= '0' && letter <= '9'; });
    return name;
}

class DoubleTaps {
public:
    explicit DoubleTaps(Scenario& scenario) : _scenario(scenario) {}

    void TryScreen(const std::string& way, int screensToGo) {
        for (const Control* control : Scenes::Current().AllComponents<Control>()) {
            Object& button = control->Owner();
            const Vector2 middle = Frame::Of(button).ScreenRect().Center();
            if (control->IsInteractable() && ControlAt(middle) == &button)
                TrySpot(way, button.Path(), middle, screensToGo);
        }
    }

    void TryBoard(int screensToGo) {
        for (const game::EntityPtr& thing : KindsOfThings(_scenario)) {
            if (const auto place = Reach(_scenario, *thing))
                TrySpot("", "thing " + NameOf(*thing), place->Middle, screensToGo);
        }
    }

    Tally Found;

private:
    void TrySpot(const std::string& way, const std::string& name, Vector2 point, int screensToGo) {
        const std::string here = way + " > " + name.substr(name.rfind('/', name.rfind('/') - 1) + 1);
        int& toGo = _known[KindOf(name)];  // from there, where it was met before
        if (toGo == 0) TapTwice(here, point);
        if (screensToGo <= std::exchange(toGo, std::max(toGo, screensToGo)) || screensToGo == 1) return;
        WhatIf beyond(_scenario.Run, [&]() -> Json {
            Play(_scenario.Run, {{point, point, 0, kTap}});
            _scenario.Run.FrameOfWaits = 0.1f;
            _scenario.Run.Wait(1.5f);
            Found = {};
            TryScreen(here, screensToGo - 1);
            Json known = Json::Object();
            for (const auto& [kind, deepest] : _known) known[kind] = deepest;
            return Json::List{Found.ToJson(), known};
        });
        const Json found = beyond.Answer();
        Found.Add(Tally::Of(found.AsList()[0]));
        for (const auto& [kind, deepest] : found.AsList()[1].AsObject())
            _known[kind] = static_cast<int>(deepest.AsInteger());
    }

    void TapTwice(const std::string& name, Vector2 point) {
        const Stroke tap{point, point, 0, kTap};
        OutcomeOf once(_scenario, {tap}), later(_scenario, {tap}, 4);
        std::list<OutcomeOf> twice;
        for (float gap : kGaps) twice.emplace_back(_scenario, Strokes{tap, {point, point, gap, kTap}});
        const std::vector<Outcome> meant{once.Get(), later.Get()};
        std::vector<Difference> worst;
        for (size_t i = 0; i < std::size(kGaps); ++i) {
            std::vector<Difference> differences = Differences(twice.front().Get(), meant[0], meant);
            twice.pop_front();
            // What is still there may be used twice, as an arrow is. It only mustn't pay or take twice.
            if (!differences.empty() && IsStillThere(point, kGaps[i]))
                std::erase_if(differences, [](const Difference& each) { return !each.Name.starts_with("wallet."); });
            if (worst.empty()) worst = std::move(differences);
        }
        Found.Count(worst, name, "");
    }

    bool IsStillThere(Vector2 point, float gap) {
        WhatIf tapped(_scenario.Run, [&]() -> Json {
            const Target taker = TargetAt(_scenario, point);
            Play(_scenario.Run, {{point, point, 0, kTap}});
            _scenario.Run.Wait(gap - kTap);
            return taker.Has(point);
        });
        return tapped.Answer().AsBool();
    }

    Scenario& _scenario;
    std::map<std::string, int> _known;
};

}  // namespace

STEP("double taps everywhere") {
    constexpr int kScreens = 3;
    DoubleTaps taps(scenario);
    taps.TryScreen("", kScreens);
    taps.TryBoard(kScreens);
    Tally::PrintHead();
    taps.Found.Print("second taps anywhere");
    std::ofstream(scenario.OutputFile("thumb.txt")) << taps.Found.Faults;
}
