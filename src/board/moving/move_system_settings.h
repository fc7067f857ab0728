#pragma once

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// How a drag feels. Lengths are world units.
struct MoveSystemSettings {
    // Shifts the pointer along each axis of the grid, by the side of the dragged view on which it is.
    engine::Vector2 positiveOffset;
    engine::Vector2 negativeOffset;
    bool applyWorldSelectionShift = false;  // also when the entity was picked by its picture

    // A slow drag goes from cell to cell, each step in this time.
    float cellMoveTime = 0;
    // Above this speed of the pointer the view floats after it instead.
    float phaseChangeSpeed = 0;
    float fastPhaseSpeedRatio = 1;
    engine::Vector2 attachPosition;

    bool logMoveSpeed = false;
    bool logMoveStateChange = false;

    // For tuning in the running game.
    void SetParameters(float newPhaseChangeSpeed, float newCellMoveTime) {
        phaseChangeSpeed = newPhaseChangeSpeed;
        cellMoveTime = newCellMoveTime;
    }

    RECORD(MoveSystemSettings, positiveOffset, negativeOffset, cellMoveTime, phaseChangeSpeed, fastPhaseSpeedRatio,
           attachPosition, applyWorldSelectionShift, logMoveSpeed, logMoveStateChange)
};

}  // namespace game
