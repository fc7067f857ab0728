#pragma once

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// How a dragged item follows the finger.
struct MoveSystemSettings {
    engine::Vector3 PositiveOffset;
    engine::Vector3 NegativeOffset;
    float CellMoveTime = 0;  // seconds that an item takes to its cell
    float PhaseChangeSpeed = 0;
    float FastPhaseSpeedRatio = 0;
    engine::Vector3 AttachPosition;
    bool ApplyWorldShift = false;
    bool LogMoveSpeed = false;
    bool LogMoveStateChange = false;
    RECORD(MoveSystemSettings, PositiveOffset, NegativeOffset, CellMoveTime, PhaseChangeSpeed, FastPhaseSpeedRatio,
           AttachPosition, ApplyWorldShift, LogMoveSpeed, LogMoveStateChange)

    // For the debug tools: holds until the asset is loaded again.
    void SetParameters(float newPhaseChangeSpeed, float newCellMoveTime) {
        PhaseChangeSpeed = newPhaseChangeSpeed;
        CellMoveTime = newCellMoveTime;
    }
};

}  // namespace game
