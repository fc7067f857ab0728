#include "debug/tools/small_debug_views.h"

#include "engine/log/log.h"
#include "engine/math/vector_text.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"

DEFINE_COMPONENT(game::UIPositionDebugger)
DEFINE_COMPONENT(game::CommonCheatDebug)
DEFINE_COMPONENT(game::TestWindowViewModel)

namespace game {

using namespace engine;

void UIPositionDebugger::LogPosition(std::string_view label) const {
    const Object& watched = rectTransform->Owner();
    LogError(Format("{0}{1}", label, watched.Position()), watched.Name);
}

}  // namespace game
