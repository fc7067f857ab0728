#include "liveops/twisted_park/map/twisted_island_visual_debugger.h"

#include <algorithm>

#include "debug/debug_mode.h"
#include "engine/container/container.h"
#include "engine/input/input.h"
#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "liveops/twisted_park/map/twisted_island_animator.h"
#include "liveops/twisted_park/map/twisted_island_visual.h"
#include "map/areas/area.h"
#include "map/grid/level_cell.h"
#include "map/view/level_cell_view.h"
#include "map/view/twisted_cell_view.h"
#include "simulation/game_state.h"

DEFINE_COMPONENT(game::TwistedIslandVisualDebugger)

namespace game {

using namespace engine;

void TwistedIslandVisualDebugger::Construct(GameState& state, Container& container) {
    _state = &state;
    SetEnabled(container.TryResolve<DebugMode>() != nullptr);
}

void TwistedIslandVisualDebugger::PlayCleanTest() {
    animator->PlayHealAnimation(debugCleanStartPosition->Position(), debugCleanAreaIndex);
}

void TwistedIslandVisualDebugger::OnUpdate() {
    const Input& input = Input::Current();
    if (!input.IsHeld(Key::Shift)) return;
    if (input.WentDown(Key::E)) PlayCleanTest();
    if (input.WentDown(Key::Q)) SelectNext();
    if (input.WentDown(Key::Y)) debugCleanAreaIndex = visual->AreaVisualData().front().AreaIndex;
    if (input.WentDown(Key::R)) SetRadius(0);
    if (input.WentDown(Key::F)) SetRadius(1);
    if (input.WentDown(Key::P)) ChangeLines();
    if (input.WentDown(Key::C)) CharmSelected();
    if (input.WentDown(Key::V)) PutOutLines();
}

void TwistedIslandVisualDebugger::SelectNext() {
    const auto& areas = visual->AreaVisualData();
    auto next = std::ranges::find(areas, debugCleanAreaIndex, &MetaIslandRuntimeAreaData::AreaIndex);
    if (next != areas.end()) ++next;
    debugCleanAreaIndex = (next == areas.end() ? areas.front() : *next).AreaIndex;
}

void TwistedIslandVisualDebugger::SetRadius(float radius) {
    for (const MetaIslandRuntimeAreaData& area : visual->AreaVisualData()) area.Material->SetFloat("_Radius", radius);
}

void TwistedIslandVisualDebugger::ChangeLines() {
    for (const MetaIslandRuntimeAreaData& area : visual->AreaVisualData()) {
        for (const BorderParticlesGroup& group : *area.BorderParticles) {
            for (const auto& line : group.Particles) line->ChangeActiveParticle();
        }
    }
}

void TwistedIslandVisualDebugger::PutOutLines() {
    for (const MetaIslandRuntimeAreaData& area : visual->AreaVisualData()) {
        for (const BorderParticlesGroup& group : *area.BorderParticles) group.SetState(false);
    }
}

void TwistedIslandVisualDebugger::CharmSelected() {
    auto area = std::ranges::find(_state->Areas, debugCleanAreaIndex, &Area::Index);
    if (area == _state->Areas.end()) return LogError(Format("Not found area with index {0}", debugCleanAreaIndex));
    for (const LevelCell* cell : (*area)->Cells()) {
        if (auto& twisted = cell->CellView->TwistedCellView)
            twisted->SetCharmedState(*cell, true, !(*area)->IsUnlocked());
    }
}

}  // namespace game
