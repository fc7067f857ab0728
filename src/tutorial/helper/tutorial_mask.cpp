/*
 * Fades the dimming of the map in and out, and adapts objects of the current map to it. SetState
 * ignores repeated requests and starts the fade, while Show switches the mask object and calls the
 * handler registered for the loaded level. Maps without a handler only get the mask itself.
 */
#include "tutorial/helper/tutorial_mask.h"

#include "engine/graphics/sprite_renderer.h"
#include "engine/motion/object_tweens.h"
#include "engine/scene/define_component.h"
#include "features/harbor/i_harbor_lessons.h"
#include "save/constants.h"
#include "save/sections/map_level_data_provider.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"

DEFINE_COMPONENT(game::TutorialMask)

namespace game {

using namespace engine;

namespace {

// Buoys have masks of their own, which would leave holes in the dimming.
class MainMapTutorialMaskObjectsHandler final : public ITutorialMaskObjectsHandler {
public:
    MainMapTutorialMaskObjectsHandler(GameState& state, IHarborLessons& harbor) : _state(state), _harbor(harbor) {}

    // The flag is inverted: the buoys' own masks are shown only while the dimming is off.
    void SetObjectsState(bool isMaskActive) override {
        for (const EntityPtr& entity : _state.Entities) {
            if (entity->Type == EntityType::Harbor) _harbor.ShowBuoyMasks(*entity, !isMaskActive);
        }
    }

private:
    GameState& _state;
    IHarborLessons& _harbor;
};

}  // namespace

void TutorialMask::Construct(MapLevelDataProvider& mapLevel, GameState& state, IHarborLessons& harbor) {
    _mapLevel = &mapLevel;
    _handlers[Constants::kMainMap] = std::make_unique<MainMapTutorialMaskObjectsHandler>(state, harbor);
}

void TutorialMask::SetState(bool isActive) {
    if (std::exchange(_isActive, isActive) == isActive) return;
    // The old fade must not go on, or the end of a fade-out could hide a mask that was just
    // switched on again.
    _fade.Kill();
    // The object is activated before fading in, but deactivated only after fading out, so that
    // both fades can be seen.
    if (isActive) Show(true);
    _fade = TintTo(*maskRenderer, {1, 1, 1, isActive ? 1.0f : 0.0f}, maskingDuration);
    if (!isActive) _fade.OnComplete([this] { Show(false); });
}

void TutorialMask::Show(bool isShown) {
    maskObject->SetActive(isShown);
    // The level is looked up at each call, so a fade-out that ends after a change of map reaches
    // the new map's handler.
    auto handler = _handlers.find(_mapLevel->Data->LevelId);
    if (handler != _handlers.end()) handler->second->SetObjectsState(isShown);
}

}  // namespace game
