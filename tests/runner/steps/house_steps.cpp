#include "runner/scenario.h"
#include "support/game/house_stage.h"

STEP("finished house") {
    const std::string id = step.Word();
    const engine::Vector2Int cell = step.Cell();
    PutHouse(scenario.Run, cell, id, step.IsOver() ? 0 : step.Integer());
}
