#include <cstdio>

#include "engine/files/files.h"
#include "engine/graphics/graphics.h"
#include "engine/render/bitmap.h"
#include "engine/strings/strings.h"
#include "runner/scenario.h"
#include "support/game/game_state_json.h"
#include "support/game/map_stage.h"

using namespace engine;

STEP("shot") {
    std::filesystem::path file = scenario.OutputFile(step);
    if (scenario.AllLooks) return scenario.AllLooks->Draw(scenario.Run, file.stem().string());
    Graphics::Current().Capture().WritePng(file);
}

STEP("state") { ReplaceFile(scenario.OutputFile(step), StateOf(scenario.Run).ToText() + "\n"); }

STEP("map") { std::puts(Join(MapRowsOf(scenario.Run), "\n").c_str()); }
