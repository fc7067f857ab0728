#pragma once

#include "engine/math/vector.h"
#include "engine/records/describe.h"

namespace game {

// How a drag behaves. Lengths are in world units.
struct MoveSystemSettings {
    // Shifts the pointer along each axis of the grid. Which of the two offsets is used depends on the side of the view
    // on which the pointer is.
    engine::Vector2 positiveOffset;
    engine::Vector2 negativeOffset;
    bool applyWorldSelectionShift = false;  // even if the entity was picked by its picture

    // In a slow drag the view moves from cell to cell. Each step takes this time.
    float cellMoveTime = 0;
    // If the pointer is faster than this, the view follows it freely.
    float phaseChangeSpeed = 0;
    float fastPhaseSpeedRatio = 1;
    engine::Vector2 attachPosition;

    bool logMoveSpeed = false;
    bool logMoveStateChange = false;

    // To try out values in the running game.
    void SetParameters(float newPhaseChangeSpeed, float newCellMoveTime) {
        phaseChangeSpeed = newPhaseChangeSpeed;
        cellMoveTime = newCellMoveTime;
    }

    RECORD(MoveSystemSettings, positiveOffset, negativeOffset, cellMoveTime, phaseChangeSpeed, fastPhaseSpeedRatio,
           attachPosition, applyWorldSelectionShift, logMoveSpeed, logMoveStateChange)
};

}  // namespace game
