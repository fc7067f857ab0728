/*
 * Turns things of the running game into targets for a finger: a middle on the screen and a test of
 * whether another point would do as well. Most of them rest on TakerAt, which finds the control or
 * cell that gets a touch; two points are alike if the same object takes both. Such a target asks
 * the view as it is when it is called, so it has to be used before the view moves. What shows only
 * after a touch is found in a child process and comes back as JSON, so this game stays as it was.
 */
#include "runner/touches/sights.h"

#include <algorithm>
#include <set>

#include "engine/graphics/camera.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "engine/ui/canvas.h"
#include "engine/ui/control.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/pointers.h"
#include "engine/ui/ui.h"
#include "engine/ui/widgets/button.h"
#include "map/grid/level_cell.h"
#include "map/i_entity_map.h"
#include "map/selection_service.h"
#include "runner/scenario.h"
#include "runner/what_if.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/views/game_entity_view.h"
#include "support/game/screen_reading.h"

using namespace engine;
using namespace game;

namespace {

// A control, or a cell of the board.
const void* TakerAt(Scenario& scenario, Vector2 point) {
    // A control goes before the board, so the cell is asked for only if no control takes the
    // touch. The address is only compared, never read. It is null where neither is met, and a
    // target made there accepts every other such point.
    if (const Object* control = ControlAt(point)) return control;
    const auto cell = scenario.Run.Get<SelectionService>().GetCellPositionFromScreen(point, false).Cell;
    return cell ? &scenario.Run.Get<IEntityMap>().GetCell(*cell) : nullptr;
}

Json ToJson(Rect area) { return Json::List{area.X, area.Y, area.Width, area.Height}; }

// Reads by index, so ToJson must keep the order X, Y, width, height.
Rect RectOf(const Json& area) {
    auto number = [&area](size_t i) { return static_cast<float>(area.AsList()[i].AsDouble()); };
    return {number(0), number(1), number(2), number(3)};
}

}  // namespace

Target AreaTarget(Rect area) {
    return {area.Center(), [area](Vector2 point) { return area.Contains(point); }};
}

const Object* ControlAt(Vector2 point) {
    std::vector<RaycastHit> hits;
    Ui::Current().Raycast(point, hits);
    if (hits.empty() || hits.front().Target->Name == "BoardSurface") return nullptr;
    // If something handles clicks for the hit object, that handler stands for it. An object
    // without one is returned itself, since it still covers the board.
    const Object* clickable = Pointers::HandlerOf<IPointerClickHandler>(hits.front().Target.Get());
    return clickable ? clickable : hits.front().Target.Get();
}

Target TargetAt(Scenario& scenario, Vector2 middle) {
    // The taker is found once, here, and each later point is compared with it. The scenario is
    // held by reference and must outlive the target.
    return {middle, [&scenario, taker = TakerAt(scenario, middle)](Vector2 point) {
                return TakerAt(scenario, point) == taker;
            }};
}

std::optional<Target> Reach(Scenario& scenario, const GameEntity& thing) {
    scenario.Hands.LookAt(thing.Position());
    scenario.Run.Frames(30);  // past the land's edge the view glides back
    const Vector2 point = scenario.Hands.AimAt(thing.Position(), true);
    const bool isFree = TakerAt(scenario, point) == &scenario.Run.Get<IEntityMap>().GetCell(thing.Position());
    return isFree ? std::optional(TargetAt(scenario, point)) : std::nullopt;
}

std::optional<Target> FindInView(Scenario& scenario, const GameEntity& thing) {
    // The camera's place is kept from before the aim. If it differs afterwards, the aim had to
    // move the view, so the thing wasn't in it and there is no target.
    const Vector3 view = Camera::Main()->Owner().Position();
    const Vector2 point = scenario.Hands.AimAt(thing.Position(), true);
    const bool isFree = TakerAt(scenario, point) == &scenario.Run.Get<IEntityMap>().GetCell(thing.Position());
    const bool isInView = view == Camera::Main()->Owner().Position();
    return isFree && isInView ? std::optional(TargetAt(scenario, point)) : std::nullopt;
}

// Tries the distances in the given order, and at each one the straight ways before the diagonals;
// the first cell that fits is taken. Around cell 5 5 with the default distances, it tries 7 5, 5
// 7, 3 5, 5 3, 7 7 and so on, then the cells that are 3 away.
std::optional<Target> FreeCellNear(Scenario& scenario, Vector2Int cell, std::initializer_list<int> distances) {
    constexpr Rect kFarFromEdges{0.15f, 0.2f, 0.7f, 0.6f};  // there a drag leaves the view as it is
    constexpr Vector2Int kWays[] = {{1, 0}, {0, 1}, {-1, 0}, {0, -1}, {1, 1}, {-1, -1}, {1, -1}, {-1, 1}};
    const auto& map = scenario.Run.Get<IEntityMap>();
    for (int distance : distances) {
        for (Vector2Int way : kWays) {
            const Vector2Int free{cell.X + way.X * distance, cell.Y + way.Y * distance};
            // Whether the cell exists is tested first, so that the other questions are asked only
            // about cells of the map.
            if (!map.IsCellExist(free) || !map.GetCell(free).IsOpen() || map.GetEntityOnCell(free)) continue;
            const Vector3 place = *map.GetWorldPositionByCellIndex(free);
            const Vector2 point = Camera::Main()->WorldToScreen(place);
            // This lets through 0.15 to 0.85 of the view across and 0.2 to 0.8 of its height. The
            // cell must also take the touch itself, so one under a control is passed over.
            if (!kFarFromEdges.Contains(Camera::Main()->WorldToViewport(place)) ||
                TakerAt(scenario, point) != &map.GetCell(free))
                continue;
            Target target = TargetAt(scenario, point);
            // TargetAt leaves the cell empty. A drag needs it, since Play uses it to correct where
            // the finger lifts by where the held item is.
            target.Cell = free;
            return target;
        }
    }
    return std::nullopt;
}

Entities UsableThings(Scenario& scenario) {
    // A copy, so that erasing leaves the game's own list whole.
    Entities things = scenario.Run.Get<GameState>().Entities;
    std::erase_if(things,
                  [](const EntityPtr& thing) { return !thing->IsActive || !thing->IsAvailable() || !thing->View; });
    return things;
}

Entities KindsOfThings(Scenario& scenario) {
    Entities things = UsableThings(scenario);
    Random dice;
    dice.Seed(7);
    // Shuffled before the duplicates go, so the fixed seed decides not only the order but also
    // which thing stands for its kind: the first one with its id stays.
    dice.Shuffle(things);
    std::set<std::string> known;
    std::erase_if(things, [&known](const EntityPtr& thing) { return !known.insert(thing->Id()).second; });
    return things;
}

std::string NameOf(const GameEntity& thing) { return Format("{0} at {1} {2}", thing.Id(), thing.X(), thing.Y()); }

void ForEachSign(Scenario& scenario, const std::function<bool(const Sign& sign)>& visit) {
    std::vector<Ref<Object>> signs;
    for (const Control* control : Scenes::Current().AllComponents<Control>()) {
        const Canvas* canvas = Canvas::RootOf(control->Owner());
        if (canvas && !canvas->CoversScreen()) signs.emplace_back(control->Owner());
    }
    // The signs are collected before the first visit, and held by Ref, because the view moves and
    // frames run in this loop. A sign can be gone by its turn, or even during the 30 frames, so it
    // is tested again after them.
    for (const Ref<Object>& sign : signs) {
        if (!sign || !sign->IsActive()) continue;
        scenario.Hands.Reach(sign->Position());
        scenario.Run.Frames(30);
        const Vector2 middle = sign ? Frame::Of(*sign).ScreenRect().Center() : Vector2();
        if (!sign || TakerAt(scenario, middle) != sign.Get()) continue;
        const auto* view = sign->GetAbove<GameEntityView>();
        const GameEntity* owner = view ? view->Entity.get() : nullptr;
        const std::string name = Format("{0} of {1}", sign->Parent()->Name, owner ? NameOf(*owner) : sign->Path());
        if (!visit({name, TargetAt(scenario, middle), owner})) return;
    }
}

std::optional<Panel> PanelOf(Scenario& scenario, const Target& thing) {
    WhatIf tapped(scenario.Run, [&]() -> Json {
        Play(scenario.Run, Calm({{thing}}));
        scenario.Run.Wait(1);
        const Object* bubble = OpenBubble();
        for (const SeenButton& seen : bubble ? ButtonsOn(*bubble) : std::vector<SeenButton>()) {
            std::vector<RaycastHit> hits;
            Ui::Current().Raycast(seen.Middle, hits);
            // Looks up what a press at this middle really hits, so the area that is returned
            // belongs to the button that would get it.
            const Button* button = hits.empty() ? nullptr : hits.front().Target->GetAbove<Button>();
            if (!seen.IsMain || !button) continue;
            return Json::List{ToJson(Frame::Of(*bubble->FindBelow("Body")).ScreenRect()),
                              ToJson(Frame::Of(button->Owner()).ScreenRect()), seen.Words};
        }
        return {};
    });
    const Json panel = tapped.Answer();
    if (panel.IsNull()) return std::nullopt;
    const Json::List& parts = panel.AsList();
    return Panel{RectOf(parts[0]), RectOf(parts[1]), parts[2].AsText()};
}

std::optional<Target> FindAfter(Scenario& scenario, const Gestures& gestures, const std::string& name) {
    WhatIf touched(scenario.Run, [&]() -> Json {
        Play(scenario.Run, Calm(gestures));
        scenario.Run.Wait(1.5f);
        return scenario.Hands.Sees(name) ? ToJson(scenario.Hands.FindArea(name)) : Json();
    });
    const Json area = touched.Answer();
    // Only the rectangle comes back from the child. Here the object may not be shown yet, so the
    // target can't ask who takes a point, as TargetAt does, and accepts the whole area.
    return area.IsNull() ? std::nullopt : std::optional(AreaTarget(RectOf(area)));
}
