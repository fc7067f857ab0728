#pragma once

#include "debug/menu/cheat_page.h"

namespace engine {
class Skeleton;
}

namespace game {

// For checking the graphics. The switches don't notice when other code shows or hides something.
class VisualDebugCheat final : public CheatSet {
public:
    static void Describe(CheatPage<VisualDebugCheat>& page);

    void OnWaterToggleChange();
    void OnMapToggleChange();
    void OnUiToggleChange();
    void OnShowCellsPositionsToggleChange();
    void OnShowCellsAreaToggleChange();
    void OnInputToggleChange();
    void OnTimeToggleChange();

    void EnableSkeletonAnimators();
    // Stops the animation of all skeletons that are shown now.
    void DisableSkeletonAnimators();
    // Only for those that were switched off here.
    void EnableSkeletonClipping();
    void DisableSkeletonClipping();
    void SetMoveParameters(float phaseChangeSpeed, float cellMoveTime);

private:
    struct Frozen {
        engine::Ref<engine::Skeleton> Skeleton;
        float TimeScale;
    };

    // Throws when the map has none of them.
    void ShowLevelObjects(const std::vector<std::string>& names, bool show);

    CheatSwitch _waterOn{true};
    CheatSwitch _mapBackOn{true};
    CheatSwitch _mainUiOn{true};
    CheatSwitch _showCellsPositions;
    CheatSwitch _showCellsArea;
    CheatSwitch _inputDebugOn;
    CheatSwitch _timeDebugOn;
    std::vector<Frozen> _frozenSkeletons;
    std::vector<engine::Ref<engine::Skeleton>> _disabledSkeletons;  // those whose clipping is switched off
};

}  // namespace game
