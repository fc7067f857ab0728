#include "debug/tools/debug_elements.h"

#include "engine/loop/frame_loop.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"

DEFINE_COMPONENT(game::InputElementDebugView)
DEFINE_COMPONENT(game::BoolDebugView)
DEFINE_COMPONENT(game::TextDebugView)
DEFINE_COMPONENT(game::DebugOverlay)

namespace game {

using namespace engine;

namespace {

std::string TimeSinceStart() { return Format("{0:F2}", FrameLoop::Current().Clock().UnscaledTime); }

}  // namespace

void BoolDebugView::SetValue(bool isActive, bool updateTimer) {
    image->Tint = isActive ? Color{0, 1, 0, 1} : Color{1, 0, 0, 1};
    if (updateTimer) timer->Text = TimeSinceStart();
}

void TextDebugView::SetValue(std::string text) {
    if (text != info->Text) timer->Text = TimeSinceStart();
    info->Text = std::move(text);
}

}  // namespace game
