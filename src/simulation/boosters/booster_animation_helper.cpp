/*
 * Plays the sights and sounds of boosters, while their effect on the game is applied elsewhere.
 * The class name from the config selects the animation: general boosters send something flying
 * from a point in the UI, and the product source booster puts an effect on its target's view. For
 * an instant booster the caller first holds the target's look, then uses the booster, then
 * schedules the camera move and the effect here.
 */
#include "simulation/boosters/booster_animation_helper.h"

#include <algorithm>

#include "features/production/views/product_resource_source_view_visual.h"
#include "framework/assets/i_assets_factory.h"
#include "map/levels/map_level_service.h"
#include "save/config/entities/character_configs.h"
#include "save/constants.h"
#include "services/audio/audio_service.h"
#include "simulation/boosters/booster_kinds.h"
#include "simulation/effects/product_source_booster_effect.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"
#include "ui/hud/i_ui_animations_manager.h"
#include "ui/sequence/ui_service.h"

namespace game {

namespace {

// Length of the effect step in the sequence that follows the camera move.
constexpr float kBoosterEffectSeconds = 0.5f;

}  // namespace

// Null counts as not instant, so the result of a failed config lookup can be passed in directly.
bool BoosterAnimationHelper::IsInstantBooster(const BoosterConfig* config) {
    return config && config->ActivationType == BoosterActivationType::Instant;
}

// Call it before the booster is used, while the view still shows the old state. A target without a
// view, or with another kind of visual, is left alone.
void BoosterAnimationHelper::HoldLookOf(const GameEntity& target) {
    if (!target.View) return;
    if (auto* visual = dynamic_cast<ProductResourceSourceViewVisual*>(target.View->Visual.Get()))
        visual->SetManual(true);
}

void BoosterAnimationHelper::PlayRewardClaimAnimation(const BoosterConfig& config, FlightPoint source,
                                                      std::string_view rewardId) {
    // The booster's effect plays only if the config lists the present kind of map. Otherwise the
    // reward's icon travels off under its own id, without the booster sound.
    if (std::ranges::count(config.Levels, _mapLevels.GetLevelType()) > 0) {
        PlayBoosterEffect(config.Class, source);
    } else {
        _flights->SendRewardItemTravel(source, rewardId).Forget();
    }
}

void BoosterAnimationHelper::PlayBoosterEffect(std::string_view className, FlightPoint source) {
    if (className == FreeEnergyBooster::kClass) {
        _flights->SendEnergyBooster(source).Forget();
    } else if (className == CharacterProductionBooster::kClass) {
        _flights->SendProductionBooster(source).Forget();
    } else {
        // Other classes have no flight here, and they leave before the sound so that it isn't
        // heard without an animation.
        return;
    }
    _audio.PlayBoosterUse();
}

void BoosterAnimationHelper::PlayTargetEffect(std::string_view className, const EntityPtr& target) {
    // The effect needs the right class and a target that still has a view, but the sound below
    // plays in any case. The view can be gone by now, because this may run later from a sequence.
    if (className == ProductSourceCooldownBooster::kClass && target && target->View) {
        // Created as a child of the view's object, so it moves with the target.
        engine::Object& effect =
            _assets.Instantiate(*_settings.Effects.ProductSourceBoosterEffectTemplate, &target->View->Owner());
        engine::Ref(effect.Get<ProductSourceBoosterEffect>())->Apply(target->View.Get());
    }
    _audio.PlayBoosterUse();
}

void BoosterAnimationHelper::PlayInstantTargetBoosterEffect(std::string_view className, const EntityPtr& target) {
    _ui.CreateSequence(Constants::UI::kSpecial)
        .MoveCameraTo(target)
        .PlayEffect([this, name = std::string(className), target] { PlayTargetEffect(name, target); },
                    kBoosterEffectSeconds)
        .BuildAndSchedule();
}

}  // namespace game
