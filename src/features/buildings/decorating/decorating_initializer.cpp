/*
 * Starts decorating in a fixed order: the save is attached first, then each decoration place on
 * the map is initialised, and the service's own Init comes last.
 */
#include "features/buildings/decorating/decorating_initializer.h"

#include "engine/scene/ref.h"
#include "features/buildings/decorating/decorating_service.h"
#include "features/buildings/decorating/views/decoration_level_object.h"
#include "simulation/game_state.h"
#include "simulation/views/level_object_view.h"
#include "startup/application_entry.h"

namespace game {

using namespace engine;

Task<> DecoratingInitializer::Init() {
    _decorating.AttachSave();
    for (const Ref<LevelObjectView>& view : _state.LevelObjectViews) {
        // The cast gives null for level objects of other kinds, which are skipped.
        if (auto* place = dynamic_cast<DecorationLevelObject*>(view.Get())) place->InitDecoration();
    }
    _decorating.Init();
    co_return;
}

}  // namespace game
