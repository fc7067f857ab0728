#pragma once

#include "debug/menu/cheat_page.h"

namespace engine {
class Skeleton;
}

namespace game {

// For looking at the picture itself. The switches don't follow what others show or hide.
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
    // Those that are shown now stand still.
    void DisableSkeletonAnimators();
    // Only those that were switched off here.
    void EnableSkeletonClipping();
    void DisableSkeletonClipping();
    void SetMoveParameters(float phaseChangeSpeed, float cellMoveTime);

private:
    struct Frozen {
        engine::Ref<engine::Skeleton> Skeleton;
        float TimeScale;
    };

    // Throws when the level has none of them.
    void ShowLevelObjects(const std::vector<std::string>& names, bool show);

    CheatSwitch _waterOn{true};
    CheatSwitch _mapBackOn{true};
    CheatSwitch _mainUiOn{true};
    CheatSwitch _showCellsPositions;
    CheatSwitch _showCellsArea;
    CheatSwitch _inputDebugOn;
    CheatSwitch _timeDebugOn;
    std::vector<Frozen> _frozenSkeletons;
    std::vector<engine::Ref<engine::Skeleton>> _disabledSkeletons;  // their clipping
};

}  // namespace game
