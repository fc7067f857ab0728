#include <cstdio>

#include "engine/files/files.h"
#include "engine/graphics/graphics.h"
#include "engine/render/bitmap.h"
#include "engine/scene/scenes.h"
#include "engine/strings/format.h"
#include "engine/strings/strings.h"
#include "engine/ui/widgets/label.h"
#include "runner/scenario.h"
#include "support/game/game_state_json.h"
#include "support/game/map_stage.h"

using namespace engine;

// Fails when a text on the screen has "{0}" or the name of a missing value.
static void RefuseGapsInTexts() {
    for (const Label* label : Scenes::Current().AllComponents<Label>()) {
        const std::string& text = label->Text;
        const size_t gap = text.find('{');
        if (gap != std::string::npos && text.find('}', gap) != std::string::npos)
            throw std::runtime_error("a gap in a text that is shown: " + text);
    }
}

STEP("shot") {
    RefuseGapsInTexts();
    std::filesystem::path file = scenario.OutputFile(step);
    if (scenario.AllLooks) return scenario.AllLooks->Draw(scenario.Run, file.stem().string());
    Graphics::Current().Capture().WritePng(file);
}

// Every fourth frame, fifteen pictures a second.
STEP("film") {
    constexpr int kFramesBetween = 4;
    const std::filesystem::path file = scenario.OutputFile(step);
    const int pictures = static_cast<int>(step.Number() / (GameRun::kFrame * kFramesBetween));
    if (scenario.AllLooks) return scenario.Run.Frames(pictures * kFramesBetween);
    for (int i = 0; i < pictures; ++i) {
        const std::string name = Format("{0}_{1:D2}.png", file.stem().string(), i);
        Graphics::Current().Capture().WritePng(file.parent_path() / name);
        scenario.Run.Frames(kFramesBetween);
    }
}

STEP("state") { ReplaceFile(scenario.OutputFile(step), StateOf(scenario.Run).ToText() + "\n"); }

STEP("map") { std::puts(Join(MapRowsOf(scenario.Run), "\n").c_str()); }
