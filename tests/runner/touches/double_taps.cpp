// "double taps 3": taps twice on every button and each kind of thing, here and on all screens that two taps lead to.
// People decide on both taps of a double tap at once, so the second one must have no effect of its own.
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

// Buttons and things whose names differ only in numbers are tried once.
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
        int& toGo = _known[KindOf(name)];  // how many screens were tried from here on; 0 if it is new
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
        OutcomeOf once(_scenario, {tap});
        std::list<OutcomeOf> twice;
        for (float gap : kGaps) twice.emplace_back(_scenario, Strokes{tap, {point, point, gap, kTap}});
        const Outcome meant = once.Get();
        std::vector<Difference> worst;
        for (float gap : kGaps) {
            const Outcome came = twice.front().Get();
            twice.pop_front();
            if (came != meant && worst.empty()) worst = Unmeant(came, meant, point, gap);
        }
        Found.Count(worst, name, "");
    }

    std::vector<Difference> Unmeant(const Outcome& came, const Outcome& meant, Vector2 point, float gap) {
        const Outcome later = OutcomeOf(_scenario, {{point, point, 0, kTap}}, 4).Get();
        std::vector<Difference> differences = Differences(came, meant, {meant, later});
        // A button that is still there may work twice, like an arrow, but it must not pay or take twice.
        if (!differences.empty() && IsStillThere(point, gap))
            std::erase_if(differences, [](const Difference& each) { return !each.Name.starts_with("wallet."); });
        return differences;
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

STEP("double taps") {
    const int screens = step.Integer();
    DoubleTaps taps(scenario);
    taps.TryScreen("", screens);
    taps.TryBoard(screens);
    Tally::PrintHead();
    taps.Found.Print("double taps everywhere");
    std::ofstream(scenario.OutputFile("thumb.txt")) << "== double taps everywhere\n" << taps.Found.Faults;
    Require(taps.Found.Tries > 0, "there is nothing here to tap");
}
