#pragma once

#include "engine/graphics/material_ref.h"
#include "engine/motion/tween.h"
#include "engine/resources/settings.h"
#include "engine/scene/component.h"
#include "engine/scene/object.h"
#include "framework/effects/tween_utils.h"
#include "map/view/sprites_config.h"

namespace engine {
class SpriteRenderer;
}  // namespace engine

namespace game {

class LevelCell;

// What the spell has changed on a cell of the twisted park: the ground is violet, and bindweed grows there until the
// area is cleared.
class TwistedCellView final : public engine::Component {
public:
    void SetCharmedState(const LevelCell& cell, bool isCharmed, bool isThickets);
    // All cells of the area use the same material, so that they are healed together.
    void SetHealMaterial(const engine::MaterialRef& material);
    void PlayThicketsAnim(bool active);

    bool ShowsCharm() const { return charmedState->IsSwitchedOn(); }
    bool ShowsThickets() const { return thicketsState->IsSwitchedOn(); }

private:
    engine::SettingsRef<SpritesConfig> spritesConfig;
    engine::Ref<engine::Object> notUnlockedState;
    engine::Ref<engine::Object> charmedState;
    engine::Ref<engine::SpriteRenderer> charmedStateRenderer;
    engine::Ref<engine::Object> thicketsState;
    engine::Ref<engine::SpriteRenderer> thicketsStateRenderer;
    TweenProperties thicketsProperties;

    engine::Tween _fade;

    RECORD_FROM(engine::Component, TwistedCellView, spritesConfig, notUnlockedState, charmedState, charmedStateRenderer,
                thicketsState, thicketsStateRenderer, thicketsProperties)
};

}  // namespace game
