#include "runner/text_check.h"

#include <cstdio>

#include "engine/scene/scenes.h"
#include "engine/text/text_block.h"
#include "engine/ui/canvas.h"
#include "engine/ui/layout/frame.h"
#include "engine/ui/widgets/label.h"

using namespace engine;

void CheckTexts(const std::string& where) {
    constexpr float kReadable = 26;  // units of the reference screen
    constexpr float kTolerance = 2;
    for (Label* label : Scenes::Current().AllComponents<Label>()) {
        const Canvas* canvas = label->IsWorking() ? Canvas::RootOf(label->Owner()) : nullptr;
        if (!canvas || canvas->Mode == CanvasMode::World || label->Text.empty()) continue;
        const Vector2 area = Frame::Of(label->Owner()).ActualSize();
        TextBlock& text = label->Block();
        text.SetArea(area);
        const bool isCut =
            text.FittedArea().X > area.X + kTolerance || text.FittedArea().Y > area.Y + text.FittedSize() / 2;
        if (!isCut && text.FittedSize() >= kReadable) continue;
        std::fprintf(stderr, "%s: \"%s\" is %s\n", where.c_str(), label->Text.c_str(), isCut ? "cut" : "too small");
    }
}
