/*
 * Shows and hides parts of the picture, switches debug views and adjusts animation and movement.
 * Each switch keeps its state in a CheatSwitch, and its handler passes that state to the scene
 * object or service concerned. The skeleton operations work in pairs: disabling records the
 * skeletons it has changed, and enabling restores those recorded and empties the list.
 */
#include "debug/cheats/visual_debug_cheat.h"

#include "board/moving/move_system_settings.h"
#include "debug/cheats/cheat_content_settings.h"
#include "debug/tools/clock_debug_views.h"
#include "debug/tools/input_debug_view.h"
#include "engine/log/log.h"
#include "engine/scene/scenes.h"
#include "engine/skeleton/skeleton.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "map/view/level_view.h"
#include "map/view/map_visual_controller.h"
#include "ui/hud/game_ui_view_model.h"

namespace game {

using namespace engine;

namespace {

void LogSwitch(std::string_view what, const CheatSwitch& state) {
    LogInfo(Format("[CHEATS]: {0} switched to {1}", what, state.IsOn));
}

}  // namespace

void VisualDebugCheat::Describe(CheatPage<VisualDebugCheat>& page) {
    using Self = VisualDebugCheat;
    page.SortingOrder = 17;
    page.Switch("Water Visibility", &Self::_waterOn, &Self::OnWaterToggleChange);
    page.Switch("Map Visibility", &Self::_mapBackOn, &Self::OnMapToggleChange);
    page.Switch("HUD Visibility", &Self::_mainUiOn, &Self::OnUiToggleChange);
    page.Operation("Enable skeletal animations", &Self::EnableSkeletonAnimators);
    page.Operation("Disable skeletal animations", &Self::DisableSkeletonAnimators);
    page.Operation("Enable skeletal clipping", &Self::EnableSkeletonClipping);
    page.Operation("Disable skeletal clipping", &Self::DisableSkeletonClipping);
    page.Switch("Show cells positions", &Self::_showCellsPositions, &Self::OnShowCellsPositionsToggleChange);
    page.Switch("Show cells areas", &Self::_showCellsArea, &Self::OnShowCellsAreaToggleChange);
    page.Switch("Input Debug", &Self::_inputDebugOn, &Self::OnInputToggleChange);
    page.Switch("Time Debug", &Self::_timeDebugOn, &Self::OnTimeToggleChange);
    // Both move entries call SetMoveParameters and differ only in the values they offer: 3 and 0.2
    // here, 7 and 0.12 in the next one, which means faster phases and less time per cell.
    page.Operation("Move params Plavno", &Self::SetMoveParameters,
                   {{"phaseChangeSpeed", 3.0f}, {"cellMoveTime", 0.2f}});
    page.Operation("Move params Rezko", &Self::SetMoveParameters,
                   {{"phaseChangeSpeed", 7.0f}, {"cellMoveTime", 0.12f}});
}

void VisualDebugCheat::OnWaterToggleChange() {
    // This can throw, so the switch is logged only after the objects have really been changed.
    ShowLevelObjects(Service<CheatContentSettings>().WaterObjects, _waterOn.IsOn);
    LogSwitch("Water visibility", _waterOn);
}

void VisualDebugCheat::OnMapToggleChange() {
    ShowLevelObjects(Service<CheatContentSettings>().BackgroundObjects, _mapBackOn.IsOn);
    LogSwitch("Map visibility", _mapBackOn);
}

void VisualDebugCheat::ShowLevelObjects(const std::vector<std::string>& names, bool show) {
    const Object& level = Ref(Service<MapVisualController>().LevelView())->Owner();
    bool hasAny = false;
    for (const std::string& name : names) {
        Object* object = level.FindBelow(name);
        if (object) object->SetActive(show);
        // One hit is enough: if one of two names is missing, the other object is still switched
        // and nothing is thrown. An empty list of names counts as no hit.
        hasAny |= object != nullptr;
    }
    if (!hasAny) throw std::runtime_error(Format("{0} has none of the objects {1}", level.Name, Join(names, ", ")));
}

void VisualDebugCheat::OnUiToggleChange() {
    Service<GameUIViewModel>().Owner().SetActive(_mainUiOn.IsOn);
    LogSwitch("UI visibility", _mainUiOn);
}

void VisualDebugCheat::OnShowCellsPositionsToggleChange() {
    Service<MapVisualController>().ShowLevelCellsLabels(_showCellsPositions.IsOn);
    LogSwitch("Show cells positions", _showCellsPositions);
}

void VisualDebugCheat::OnShowCellsAreaToggleChange() {
    Service<MapVisualController>().ShowLevelCellsAreas(_showCellsArea.IsOn);
    LogSwitch("Show cells area", _showCellsArea);
}

void VisualDebugCheat::OnInputToggleChange() { Service<InputDebugView>().SetState(_inputDebugOn.IsOn); }

void VisualDebugCheat::OnTimeToggleChange() { Service<TimeDebugView>().SetState(_timeDebugOn.IsOn); }

// Their time is stopped. If the skeletons were switched off, they wouldn't be drawn.
void VisualDebugCheat::DisableSkeletonAnimators() {
    for (Skeleton* skeleton : Scenes::Current().AllComponents<Skeleton>()) {
        // Skeletons that already stand at 0 are skipped. Otherwise a second call in a row would
        // record 0 as their speed, and enabling would leave them frozen. One running at 1.5 is
        // stored with 1.5, set to 0, and later gets 1.5 back.
        if (skeleton->TimeScale != 0) _frozenSkeletons.push_back({skeleton, std::exchange(skeleton->TimeScale, 0)});
    }
}

void VisualDebugCheat::EnableSkeletonAnimators() {
    // The exchange empties the list while taking it, so a second call restores nothing and can't
    // overwrite speeds that were set in the meantime.
    for (const Frozen& frozen : std::exchange(_frozenSkeletons, {})) {
        // The reference is tested because the skeleton may be gone since it was frozen.
        if (frozen.Skeleton) frozen.Skeleton->TimeScale = frozen.TimeScale;
    }
}

void VisualDebugCheat::DisableSkeletonClipping() {
    for (Skeleton* skeleton : Scenes::Current().AllComponents<Skeleton>()) {
        // The exchange returns the old value, so only skeletons that had clipping on are recorded.
        // Those that had it off before stay off when clipping is enabled again.
        if (std::exchange(skeleton->Clipping, false)) _disabledSkeletons.emplace_back(skeleton);
    }
}

void VisualDebugCheat::EnableSkeletonClipping() {
    // Must come before the list is emptied below. The number counts the recorded skeletons,
    // including those that no longer exist.
    Note(Format("Enabling {0} clipping", _disabledSkeletons.size()));
    for (const Ref<Skeleton>& skeleton : std::exchange(_disabledSkeletons, {})) {
        if (skeleton) skeleton->Clipping = true;
    }
}

void VisualDebugCheat::SetMoveParameters(float phaseChangeSpeed, float cellMoveTime) {
    Service<MoveSystemSettings>().SetParameters(phaseChangeSpeed, cellMoveTime);
}

}  // namespace game
