#include "runner/touches/intentions.h"

#include <algorithm>

#include "engine/graphics/camera.h"
#include "engine/input/input.h"
#include "engine/strings/format.h"
#include "map/i_entity_map.h"
#include "runner/scenario.h"
#include "runner/touches/outcome.h"
#include "runner/touches/sights.h"
#include "save/config/entities/item_configs.h"
#include "simulation/entities/entity_extensions.h"
#include "simulation/entities/game_entity.h"
#include "simulation/views/game_entity_view.h"

using namespace engine;
using namespace game;

namespace {

using Try = std::function<bool(const Case& next)>;

// Seconds from press to press.
constexpr Range kInTime{0.25f, 1.2f}, kAtOnce{0.25f, 0.5f}, kAgain{0.5f, 1.2f}, kDoubled{0.15f, 0.45f};
constexpr Range kAfterReading{1, 2};

Gesture SecondHalf(const Target& place) { return {.On = place, .Pause = kDoubled, .IsSecondHalf = true}; }

bool IsCollectable(const GameEntity& thing) { return dynamic_cast<const CollectableConfig*>(thing.Config); }

// ---- things, their signs and their panels

void TapSigns(Scenario& scenario, const Try& attempt) {
    ForEachSign(scenario, [&](const Sign& sign) { return attempt({sign.Name, {{sign.Place}}}); });
}

void ForEachPanel(Scenario& scenario,
                  const std::function<bool(const GameEntity&, const Target& place, const Panel&)>& visit) {
    for (const EntityPtr& thing : KindsOfThings(scenario)) {
        const auto place = Reach(scenario, *thing);
        const auto panel = place ? PanelOf(scenario, *place) : std::nullopt;
        if (panel && !visit(*thing, *place, *panel)) return;
    }
}

void PressMainButtons(Scenario& scenario, const Try& attempt, Range pause) {
    ForEachPanel(scenario, [&](const GameEntity& thing, const Target& place, const Panel& panel) {
        return attempt({NameOf(thing) + ": " + panel.Words, {{place}, {AreaTarget(panel.Button), pause}}});
    });
}

void PressInTime(Scenario& scenario, const Try& attempt) { PressMainButtons(scenario, attempt, kInTime); }
void PressAtOnce(Scenario& scenario, const Try& attempt) { PressMainButtons(scenario, attempt, kAtOnce); }

std::function<bool(Vector2 point)> Without(Rect area, const std::function<bool(Vector2 point)>& rest) {
    return [area, rest](Vector2 point) { return !area.Contains(point) && rest(point); };
}

// He taps a thing, and then another one near it.
void TapNeighbours(Scenario& scenario, const Try& attempt, Range pause,
                   const std::function<bool(const Panel& panel, Vector2 neighbour)>& fits) {
    ForEachPanel(scenario, [&](const GameEntity& thing, const Target& place, const Panel& panel) {
        const float near = static_cast<float>(Input::Current().ScreenSize().X) / 3;
        for (const EntityPtr& other : UsableThings(scenario)) {
            const Vector2 about = Camera::Main()->WorldToScreen(other->View->Owner().Position());
            if (other.get() == &thing || Vector2::Distance(about, place.Middle) > near) continue;
            auto neighbour = FindInView(scenario, *other);
            if (!neighbour || !fits(panel, neighbour->Middle)) continue;
            // He sees what the open panel leaves of the neighbour, and aims there.
            if (!panel.Body.Contains(neighbour->Middle)) neighbour->Has = Without(panel.Body, neighbour->Has);
            return attempt(
                {NameOf(thing) + ", then " + NameOf(*other), {{place}, {*neighbour, pause}}, {{*neighbour}}});
        }
        return true;
    });
}

void TapBesidePanel(Scenario& scenario, const Try& attempt) {
    TapNeighbours(scenario, attempt, kInTime,
                  [](const Panel& panel, Vector2 neighbour) { return !panel.Body.Contains(neighbour); });
}

void TapBelowPanel(Scenario& scenario, const Try& attempt) {
    TapNeighbours(scenario, attempt, kAtOnce,
                  [](const Panel& panel, Vector2 neighbour) { return panel.Button.Contains(neighbour); });
}

// Takes things far from the screen's edges, where their panels have room.
void CollectFive(Scenario& scenario, const Try& attempt) {
    constexpr size_t kThings = 5;
    static constexpr Rect kMiddle{0.15f, 0.25f, 0.7f, 0.45f};
    auto isWellInScreen = [](const GameEntity& thing) {
        return kMiddle.Contains(Camera::Main()->WorldToViewport(thing.View->Owner().Position()));
    };
    for (const EntityPtr& first : KindsOfThings(scenario)) {
        if (!IsCollectable(*first) || !Reach(scenario, *first)) continue;
        Entities things;
        for (const EntityPtr& thing : UsableThings(scenario)) {
            if (IsCollectable(*thing) && isWellInScreen(*thing) && FindInView(scenario, *thing))
                things.push_back(thing);
        }
        if (things.size() < kThings) continue;
        Case five{.Times = 2};
        for (const EntityPtr& thing : things) {
            const Target place = *FindInView(scenario, *thing);
            const auto panel = PanelOf(scenario, place);
            if (!panel || five.Wants.size() == kThings) continue;
            five.Does.insert(five.Does.end(), {{place}, {AreaTarget(panel->Button)}});
            five.Wants.push_back(PlaceIn(*thing));
            five.Name += (five.Name.empty() ? "" : ", ") + NameOf(*thing);
        }
        return void(attempt(five));
    }
}

// ---- drags

void MergeByDragging(Scenario& scenario, const Try& attempt) {
    const auto& map = scenario.Run.Get<IEntityMap>();
    const Entities things = UsableThings(scenario);
    auto findCase = [&](const GameEntity& kind) -> std::optional<Case> {
        for (const EntityPtr& target : things) {
            if (target->Id() != kind.Id()) continue;
            const Entities group = map.GetAdjacentEntities(target->Position());
            for (const EntityPtr& stray : things) {
                if (stray->Id() != kind.Id() || group.size() < 2 || std::ranges::count(group, stray)) continue;
                const auto from = Reach(scenario, *stray);
                auto to = from ? FindInView(scenario, *target) : std::nullopt;
                if (!to) continue;
                to->Cell = target->Position();
                return Case{NameOf(*stray) + " to " + NameOf(*target), {{.On = *from, .To = *to}}};
            }
        }
        return std::nullopt;
    };
    for (const EntityPtr& kind : KindsOfThings(scenario)) {
        const auto found = kind->Config->MergedID.empty() ? std::nullopt : findCase(*kind);
        if (found && !attempt(*found)) return;
    }
}

void DragToCells(Scenario& scenario, const Try& attempt, std::initializer_list<int> distances) {
    for (const EntityPtr& thing : KindsOfThings(scenario)) {
        const auto from = IsEntityMovable(*thing) ? Reach(scenario, *thing) : std::nullopt;
        const auto to = from ? FreeCellNear(scenario, thing->Position(), distances) : std::nullopt;
        if (to && !attempt({NameOf(*thing), {{.On = *from, .To = *to}}})) return;
    }
}

void DragToFreeCells(Scenario& scenario, const Try& attempt) { DragToCells(scenario, attempt, {2, 3, 4}); }

void DragFromAfar(Scenario& scenario, const Try& attempt) {
    for (int i = 0; i < 2; ++i) scenario.Hands.Pinch(0.2f);
    DragToCells(scenario, attempt, {1});
}

void DragBySigns(Scenario& scenario, const Try& attempt) {
    ForEachSign(scenario, [&](const Sign& sign) {
        const bool isMovable = sign.Owner && IsEntityMovable(*sign.Owner);
        const auto from = isMovable ? FindInView(scenario, *sign.Owner) : std::nullopt;
        const auto to = from ? FreeCellNear(scenario, sign.Owner->Position()) : std::nullopt;
        if (!to) return true;
        return attempt({sign.Name, {{.On = sign.Place, .To = *to}}, {{.On = *from, .To = *to}}});
    });
}

Gesture DragAside(const Target& from) {
    const float screen = static_cast<float>(Input::Current().ScreenSize().X);
    return {.On = from, .To = Target{from.Middle + Vector2{0.3f, 0.1f} * screen}};
}

void MoveViewFromGround(Scenario& scenario, const Try& attempt) {
    for (const EntityPtr& thing : KindsOfThings(scenario)) {
        scenario.Hands.LookAt(thing->Position());
        const auto ground = FreeCellNear(scenario, thing->Position());
        if (ground && !attempt({"beside " + NameOf(*thing), {DragAside(*ground)}})) return;
    }
}

void MoveViewFromThings(Scenario& scenario, const Try& attempt) {
    for (const EntityPtr& thing : KindsOfThings(scenario)) {
        const auto from = IsEntityMovable(*thing) ? std::nullopt : Reach(scenario, *thing);
        if (from && !attempt({NameOf(*thing), {DragAside(*from)}})) return;
    }
}

// ---- windows

void CloseAndTap(Scenario& scenario, const Try& attempt) {
    constexpr int kThingsEach = 3;
    for (const char* name : {"ShopButton", "OrdersButton", "BookButton"}) {
        if (!scenario.Hands.Sees(name)) continue;
        const Target opener = AreaTarget(scenario.Hands.FindArea(name));
        const auto close = FindAfter(scenario, {{opener}}, "Close");
        int tried = 0;
        for (const EntityPtr& thing : close ? KindsOfThings(scenario) : Entities()) {
            const auto place = Reach(scenario, *thing);
            if (!place) continue;
            if (!attempt(
                    {Format("{0}, then {1}", name, NameOf(*thing)), {{opener}, {*close, kAfterReading}, {*place}}}))
                return;
            if (++tried == kThingsEach) break;
        }
    }
}

// He touches a price in the market. `means` is how many of the ware he wants to have.
void Buy(Scenario& scenario, const Try& attempt, const std::function<Gestures(const Target& pay)>& touches, int means) {
    if (!scenario.Hands.Sees("ShopButton")) return;
    const Gesture shop{AreaTarget(scenario.Hands.FindArea("ShopButton"))};
    const auto tools = FindAfter(scenario, {shop}, "shop_market");
    for (const char* ware : {"shop_tool_axe/OnSale/Pay", "shop_chest_1/OnSale/Pay"}) {
        const Gestures way = tools ? Gestures{shop, {*tools, kAfterReading}} : Gestures();
        const auto pay = tools ? FindAfter(scenario, way, ware) : std::nullopt;
        if (!pay) continue;
        Case each{.Name = ware, .Does = way, .Means = way, .Times = 4};
        const Gestures all = touches(*pay);
        each.Does.insert(each.Does.end(), all.begin(), all.end());
        each.Means.insert(each.Means.end(), static_cast<size_t>(means), {*pay});
        if (!attempt(each)) return;
    }
}

void BuyTwice(Scenario& scenario, const Try& attempt) {
    Buy(scenario, attempt, [](const Target& pay) { return Gestures{{pay, kAfterReading}, {pay, kAgain}}; }, 2);
}

void StopList(Scenario& scenario, const Try& attempt) {
    const auto flickAndStop = [](const Target& pay) {
        return Gestures{{.On = pay, .Pause = kAfterReading, .Moves = Scroll{{0, 25}, 0.12f}}, {pay, kAtOnce}};
    };
    Buy(scenario, attempt, flickAndStop, 0);
}

void MoveListSlowly(Scenario& scenario, const Try& attempt) {
    const auto restAndMove = [](const Target& pay) {
        return Gestures{{.On = pay, .Pause = kAfterReading, .Moves = Scroll{{0, 2.5f}, 0.3f, 0.8f}}};
    };
    Buy(scenario, attempt, restAndMove, 0);
}

// ---- double taps, which mean no more than one

void DoubleTapPrices(Scenario& scenario, const Try& attempt) {
    Buy(scenario, attempt, [](const Target& pay) { return Gestures{{pay, kAfterReading}, SecondHalf(pay)}; }, 1);
}

void DoubleTapHud(Scenario& scenario, const Try& attempt) {
    for (const char* name : {"ShopButton", "OrdersButton", "BookButton", "Energy", "Level"}) {
        if (!scenario.Hands.Sees(name)) continue;
        const Target button = AreaTarget(scenario.Hands.FindArea(name));
        if (!attempt({name, {{button}, SecondHalf(button)}, {{button}}})) return;
    }
}

void DoubleTapThings(Scenario& scenario, const Try& attempt) {
    for (const EntityPtr& thing : KindsOfThings(scenario)) {
        const auto place = Reach(scenario, *thing);
        if (place && !attempt({NameOf(*thing), {{*place}, SecondHalf(*place)}, {{*place}}})) return;
    }
}

void DoubleTapSigns(Scenario& scenario, const Try& attempt) {
    ForEachSign(scenario, [&](const Sign& sign) {
        return attempt({sign.Name, {{sign.Place}, SecondHalf(sign.Place)}, {{sign.Place}}});
    });
}

void DoubleTapButtons(Scenario& scenario, const Try& attempt) {
    ForEachPanel(scenario, [&](const GameEntity& thing, const Target& place, const Panel& panel) {
        const Target button = AreaTarget(panel.Button);
        return attempt(
            {NameOf(thing) + ": " + panel.Words, {{place}, {button, kAgain}, SecondHalf(button)}, {{place}, {button}}});
    });
}

}  // namespace

const std::vector<Intentions>& AllIntentions() {
    static const std::vector<Intentions> kAll{
        {"meant, together",
         {{"tap a sign", TapSigns},
          {"a thing, then its button", PressInTime},
          {"a thing, at once its button", PressAtOnce},
          {"a thing beside an open panel", TapBesidePanel},
          {"drag to merge", MergeByDragging},
          {"drag to a free cell", DragToFreeCells},
          {"drag to the next cell from afar", DragFromAfar},
          {"drag by the sign", DragBySigns},
          {"move the view from the ground", MoveViewFromGround},
          {"move the view from a thing", MoveViewFromThings},
          {"close a window, tap at once", CloseAndTap},
          {"Collect five in a row", CollectFive},
          {"buy twice on purpose", BuyTwice},
          {"stop a list", StopList},
          {"move a list slowly", MoveListSlowly}}},
        {"double taps, together",
         {{"double tap on a price", DoubleTapPrices},
          {"double tap on the HUD", DoubleTapHud},
          {"double tap on a thing", DoubleTapThings},
          {"double tap on a sign", DoubleTapSigns},
          {"double tap on a panel's button", DoubleTapButtons}}},
        // A hasty tap on a neighbour that the new panel covers at that moment. Here it is right that nothing happens.
        {"", {{"a thing that a new panel covers", TapBelowPanel}}},
    };
    return kAll;
}
