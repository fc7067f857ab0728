/*
 * Draws a house through its construction: slots for parts, the site with its scaffold, and the
 * finished building. UpdateData picks the look from the entity's state and from this view's own
 * count of parts, which ExpectItem and OnItemArrived keep while parts fly in. One-time flags put a
 * switch animation before a new look, which is then drawn by a later update. Timed animations go
 * through PlayFor and share one pending switch-off, which the highlight and the manufacturing
 * animation cancel.
 */
#include "features/buildings/houses/views/house_view_visual.h"

#include <algorithm>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/graphics/sprite_ref.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/particles/particle_system.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "features/buildings/houses/ui/house_view_ui.h"
#include "framework/effects/tween_utils.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "save/config/entities/building_configs.h"
#include "save/config/i_config_manager.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/entity_ptr.h"
#include "simulation/entities/game_entity.h"
#include "simulation/game_state.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"
#include "ui/view_models/icon_path.h"

DEFINE_COMPONENT(game::HouseViewVisual)
CLIP_EVENTS(game::HouseViewVisual, OnSwitched)

namespace game {

using namespace engine;

void HouseViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    const auto& house = Entity().Get<HouseComponent>();
    _partId = Entity().ConfigAs<HouseConfig>().PartID;
    _visualElementCount = house.ElementCount;
    // A house that is already built counts as having played both switches, so showing it starts
    // neither.
    _wasReadyToBuild = _wasBuilt = house.IsBuilt;

    const SpriteRef part(IconPathOf(*_configs, _partId));
    for (const auto& slot : Parts) slot->SetSprite(part);
    SetSlots(HousePartState::Default);
    MainObject->SetActive(false);

    auto isPart = [this](const EntityPtr& entity) { return entity->Id() == _partId; };
    auto hasPart = [isPart](const Entities& entities) { return std::ranges::any_of(entities, isPart); };
    auto update = [this] { UpdateData(); };
    // A part that is activated or created can change how many slots look prepared, though the
    // house itself hasn't changed.
    _events->Get<EntityActivatedEvent>().Filter(isPart).Subscribe(update).AddTo(_subscriptions);
    _events->Get<EntitiesCreatedEvent>().Filter(hasPart).Subscribe(update).AddTo(_subscriptions);
}

void HouseViewVisual::UpdateData() {
    EntityViewVisual::UpdateData();
    SetMaterial(*Platform);
    SetMaterial(*SecondaryPlatform);
    for (const auto& slot : Parts) SetMaterial(*slot->DefaultPlatform);

    const auto& house = Entity().Get<HouseComponent>();
    if (!Entity().IsAvailable()) {
        ShowWhole(true);
        // The view's own count matters too: if the house is already built but the last of 4 parts
        // is still flying, the count is 3 and the slots stay until it lands.
        SetSlots(HousePartState::Default);
    } else if (!house.IsBuilt || _visualElementCount < house.MaxElementCount) {
        ShowParts();
    } else if (!Switches(_wasReadyToBuild)) {
        // The second flag is touched only once the house is active. That first update starts the
        // switch and still draws the site; the next one draws the finished house.
        Entity().IsActive && !Switches(_wasBuilt) ? ShowFinished() : ShowSite();
    }
}

// Returns true only on the first call for a flag, and starts the animation then. The caller leaves
// the old look in place for that update.
bool HouseViewVisual::Switches(bool& hasPlayed) {
    if (std::exchange(hasPlayed, true)) return false;
    PlaySwitchAnimation();
    return true;
}

void HouseViewVisual::ShowParts() {
    // Parts in the house, parts waiting on the board and parts in flight: 1, 1 and 1 give 3.
    const int prepared = _visualElementCount + CountReadyParts() + _flyingPartsCount;
    if (prepared > 0 && Switches(_wasPrebuilt)) return;

    // Without a single part the whole house is drawn in a special material instead of its slots.
    ShowWhole(prepared == 0);
    if (prepared == 0) {
        const auto& materials = _settings->EntityMaterial;
        SetMaterial(*MainRenderer,
                    DisabledVisualState == VisualState::Locked ? materials.Incorrect : materials.NonBuilt);
        return SetSlots(HousePartState::Disabled);
    }
    using enum HousePartState;
    // With 1 part in place and 3 prepared, slot 0 is full, slots 1 and 2 are prepared and slot 3
    // is default. A larger number does no harm, as the loop ends with the slots.
    for (int slot = 0; slot < std::ssize(Parts); ++slot) {
        Parts[slot]->SetState(slot < _visualElementCount ? Full : slot < prepared ? Prepared : Default);
    }
}

void HouseViewVisual::ShowSite() {
    ShowWhole(true);
    SetSlots(HousePartState::Disabled);
    SetMaterial(*MainRenderer, _settings->EntityMaterial.Disabled);
    SetMaterial(*SecondaryPlatform, _settings->EntityMaterial.Disabled);
    Scaffold->SetActive(true);
    // Builders are there only while the timer runs. When it ends, the scaffold stays alone until
    // the house is activated.
    Builders->SetActive(!Entity().IsActive && Entity().Get<IUpdatableEntity>().IsActive);
}

void HouseViewVisual::ShowFinished() {
    ShowWhole(true);
    SetSlots(HousePartState::Disabled);
    Scaffold->SetActive(false);
    Builders->SetActive(false);
    const bool isWorking = !Entity().Get<ManufacturingComponent>().GoodsInProgress.empty();
    if (!isWorking) {
        ManufacturingParticle->Stop();
    } else if (!ManufacturingParticle->IsPlaying()) {
        ManufacturingParticle->Play();
    }
    // Stores the new state and compares it with the old one, so the animation changes only when
    // work starts or stops. During a timed animation the state is just stored, and PlayFor's
    // handler starts the manufacturing animation afterwards if it is needed.
    if (std::exchange(_isWorking, isWorking) != isWorking && !_switchOff.IsActive()) SetManufacturingState(isWorking);
}

void HouseViewVisual::ShowWhole(bool isShown) {
    MainObject->SetActive(isShown);
    SecondaryPlatform->Owner().SetActive(isShown);
}

void HouseViewVisual::SetSlots(HousePartState state) {
    for (const auto& slot : Parts) slot->SetState(state);
}

// Goes through all entities of the game at each call. Parts that are inactive or unavailable don't
// count.
int HouseViewVisual::CountReadyParts() const {
    return static_cast<int>(std::ranges::count_if(_state->Entities, [this](const EntityPtr& entity) {
        return entity->IsActive && entity->IsAvailable() && entity->Id() == _partId;
    }));
}

void HouseViewVisual::SetFront(bool isFront) {
    EntityViewVisual::SetFront(isFront);
    SetLayer(Platform, isFront);
    SetLayer(SecondaryPlatform, isFront);
    for (const auto& slot : Parts) slot->SetFront(isFront);
}

// Other items are dimmed while they are inactive. A house isn't, because each step of its construction has its own
// look.
void HouseViewVisual::SetMaterial(SpriteRenderer& renderer) {
    const auto& materials = _settings->EntityMaterial;
    // An unavailable house follows the common rule; the ones below are for the rest.
    if (!Entity().IsAvailable()) return EntityViewVisual::SetMaterial(renderer);
    if (ActiveVisualState == VisualState::Locked) return SetMaterial(renderer, materials.Incorrect);
    SetMaterial(renderer, ActiveVisualState == VisualState::Grey ? materials.Grey : DefaultMaterial());
}

// ---- animations

void HouseViewVisual::SetHighlightState(bool isActive, bool resetScale) {
    SetMaterial(*MainRenderer, isActive ? _settings->EntityMaterial.Lighter : DefaultMaterial());
    if (isActive) {
        // A pending switch-off would otherwise turn the animator off during the highlight.
        _switchOff.Kill();
        Animator->SetEnabled(true);
        Animator->SetTrigger("Ready");
    } else if (resetScale && !_switchOff.IsActive()) {  // otherwise the drop has started another animation
        Animator->SetEnabled(false);
        // The stopped animator no longer changes the scale, so it is put back by hand.
        VisualParent->SetLocalScale(kOne3);
        // Turning the animator off has also ended the manufacturing animation.
        if (_isWorking) SetManufacturingState(true);
    }
    if (HouseViewUI* bubbles = HouseUI()) bubbles->SetHighlightedState(isActive);
}

void HouseViewVisual::PlaySwitchAnimation() { PlayFor("Switch", 3); }

void HouseViewVisual::PlayUpgradeAnimation() {
    PlayFor("Upgrade", 3);
    if (HouseViewUI* bubbles = HouseUI()) bubbles->PlayUpgradeAnimation();
}

void HouseViewVisual::PlaySpawn() { PlayFor("Spawn", 2); }

void HouseViewVisual::SetManufacturingState(bool isWorking) {
    // Idle is played for a limited time, whereas manufacturing cancels the switch-off and runs on.
    if (!isWorking) return PlayFor("Idle", 1);
    _switchOff.Kill();
    Animator->SetEnabled(true);
    Animator->SetTrigger("Manufacturing");
}

// Plays an animation for a limited time. The former switch-off is handed over and replaced, so one
// handle stands for the latest animation.
void HouseViewVisual::PlayFor(std::string_view trigger, float seconds) {
    _switchOff = SetTrigger(*Animator, trigger, seconds, _switchOff);
    _switchOff.OnComplete([this] {
        // Read at the end, not at the start, because work may have begun or stopped in between.
        if (_isWorking) SetManufacturingState(true);
    });
}

void HouseViewVisual::ShowRatingChange(int previousRating) {
    if (HouseViewUI* bubbles = HouseUI()) bubbles->ShowRatingChange(previousRating);
}

// Null if the view's UI is of another type, so callers check it.
HouseViewUI* HouseViewVisual::HouseUI() const { return dynamic_cast<HouseViewUI*>(ViewUI()); }

// ---- parts that fly in

Vector3 HouseViewVisual::ExpectItem() {
    // Counts the parts that are still flying, so that two parts in the same frame get different places.
    const int slot = std::min<int>(_visualElementCount + _flyingPartsCount++, std::ssize(Parts) - 1);
    // The index is limited to the last slot: with 4 slots, 3 parts in place and 1 already flying,
    // 4 becomes 3.
    return Parts[slot]->Owner().Position();
}

// Needs an earlier ExpectItem for the same part, or the flying count drops below zero.
void HouseViewVisual::OnItemArrived() {
    ++_visualElementCount;
    --_flyingPartsCount;
    // Comes after both counters have changed. Their sum is the same as before, so the slot just
    // turns from prepared to full.
    UpdateData();
}

}  // namespace game
