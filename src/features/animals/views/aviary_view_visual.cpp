/*
 * Draws an aviary with its animals and plays its upgrades and repairs. UpdateData compares the
 * component's data with _state, which remembers what is already on screen, and starts at most one
 * animation per pass. An upgrade goes from Normal through PreUpgradeSwap, PreUpgradeFence,
 * Upgrading and PostUpgrade back to Normal. OnSwapAnimation takes the steps out of PreUpgradeSwap
 * and PostUpgrade and UpdateData takes the others, so an upgrade needs both calls in turn.
 */
#include "features/animals/views/aviary_view_visual.h"

#include <span>
#include <utility>

#include "engine/animation/animator.h"
#include "engine/animation/clip_events.h"
#include "engine/container/container.h"
#include "engine/graphics/sprite_renderer.h"
#include "engine/particles/particle_system.h"
#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "engine/scene/object.h"
#include "engine/space/collider.h"
#include "features/animals/views/animal_view_visual.h"
#include "simulation/components/building_components.h"
#include "simulation/components/component_interfaces.h"
#include "simulation/entities/game_entity.h"
#include "simulation/settings/visual_system_settings.h"
#include "simulation/views/game_entity_view.h"
#include "ui/entity/hosts/entity_view_ui.h"

DEFINE_COMPONENT(game::AviaryViewVisual)
DEFINE_RECORD(game::AviaryEntityVisualData)
DEFINE_RECORD(game::AviaryVisualData)
CLIP_EVENTS(game::AviaryViewVisual, OnSwapAnimation, OnVisualReached)

namespace game {

using namespace engine;

const AviaryComponent& AviaryViewVisual::Aviary() const { return Entity().Get<AviaryComponent>(); }

// An aviary that is already upgrading when its view is set up starts in Upgrading with the fence
// in place, so the start animation isn't played for it.
void AviaryViewVisual::Init(GameEntityView& view) {
    EntityViewVisual::Init(view);
    _visualLevel = Aviary().Level;
    if (!Aviary().IsUpgrading) return;
    _state = AviaryVisualState::Upgrading;
    upgradeFx->Play();
    ShowFences(true, false);
}

void AviaryViewVisual::UpdateData() {
    using enum AviaryVisualState;
    EntityViewVisual::UpdateData();
    ShowMaterial();
    const AviaryComponent& aviary = Aviary();

    // These two tests come before the chain below. A pass that enters Broken therefore falls
    // through to the last branch, and a broken aviary still shows its level and animals.
    if (_state == Normal && !aviary.IsUpgrading) ShowFences(!aviary.IsUnlocked, false);
    if (_state == Normal && aviary.IsBroken()) {
        ShowFences(false, true);
        repairFenceAnimator->PlayUpgrade();
        _state = Broken;
    }

    if (_state == Broken && !aviary.IsBroken()) {
        ShowFences(false, false);
        animator->SetTrigger("FinishUpgrade");
        _state = Normal;
    } else if (_state == Normal && aviary.IsUpgrading) {
        animator->SetTrigger("StartUpgrade");
        _state = PreUpgradeSwap;
        // The UI stays hidden from here until the PreUpgradeFence step below turns it on again.
        ViewUI()->SetActive(false);
    } else if (_state == PreUpgradeFence) {
        ShowFences(true, false);
        fenceAnimator->PlayUpgrade();
        _state = Upgrading;
        ViewUI()->SetActive(true);
    } else if (_state == Upgrading && !aviary.IsUpgrading) {
        animator->SetTrigger("FinishUpgrade");
        upgradeFx->Stop();
        _state = PostUpgrade;
    } else {
        // The time has run out but the component still counts as upgrading: the effect stops,
        // while the fence and the Upgrading state stay until IsUpgrading turns false.
        if (aviary.IsUpgrading && Entity().Get<IUpdatableEntity>().IsFinished) upgradeFx->Stop();
        ShowLevel();
    }
}

// The state is set to Normal before UpdateData runs, because that call then picks the fence by
// IsUnlocked and draws the new level. On the way into an upgrade nothing is redrawn here: the next
// UpdateData puts up the fence.
void AviaryViewVisual::OnSwapAnimation() {
    if (_state == AviaryVisualState::PostUpgrade) {
        ShowFences(false, false);
        _state = AviaryVisualState::Normal;
        UpdateData();
    } else if (_state == AviaryVisualState::PreUpgradeSwap) {
        DestroyAnimals();
        _state = AviaryVisualState::PreUpgradeFence;
    }
}

void AviaryViewVisual::OnFenceFinished() {
    // The timer may have ended while the fence was still being put up, and then the effect must
    // not start.
    if (_state == AviaryVisualState::Upgrading && Entity().Get<IUpdatableEntity>().IsActive) upgradeFx->Play();
}

void AviaryViewVisual::ShowMaterial() {
    MainRenderer->Material = Aviary().IsUnlocked ? DefaultMaterial() : _settings->EntityMaterial.Disabled;
    // Walks through all levels, not just the shown one, so a level that is switched on later
    // already has the right material.
    for (const AviaryVisualData& level : visualLevels) {
        for (auto* part : level.Visual->AllBelow<SpriteRenderer>(true)) part->Material = MainRenderer->Material;
    }
}

void AviaryViewVisual::ShowFences(bool isBuilding, bool isRepairing) {
    fenceRoot->SetActive(isBuilding);
    repairFenceRoot->SetActive(isRepairing);
}

void AviaryViewVisual::ShowLevel() {
    // The exchange stores the new level and compares the old one with it. Going from 1 to 2
    // removes the animals, since they stand on the places of level 1; with no change they stay.
    if (std::exchange(_visualLevel, Aviary().Level) != Aviary().Level) DestroyAnimals();
    if (_state != AviaryVisualState::Upgrading) DrawAnimals();
    for (int level = 0; level < std::ssize(visualLevels); ++level)
        visualLevels[level].Visual->SetActive(level == _visualLevel);
}

void AviaryViewVisual::DrawAnimals() {
    const auto& places = visualLevels.at(_visualLevel).Entities;
    // Adds just the missing animals, up to the smaller of the count and the number of places. With
    // 3 drawn, a count of 5 and 4 places, one animal is added, on the place with index 3.
    while (std::ssize(_animals) < Aviary().EntityCount && _animals.size() < places.size()) {
        const AviaryEntityVisualData& place = places[_animals.size()];
        const TemplateRef& source = place.Visual ? place.Visual : animalTemplate;
        auto& animal = source->CopyAs<AnimalViewVisual>({.Parent = place.Position.Get(), .Injector = _container});
        animal.SetFlipped(place.Flipped);
        animal.Owner().SetLocalScale(kOne3 * place.Scale);
        animal.DelayInitialAnim = false;
        animal.Owner().Get<Collider>()->SetEnabled(false);  // a tap on it is a tap on the aviary
        _animals.push_back(animal.Owner());
    }
}

void AviaryViewVisual::DestroyAnimals() {
    for (const auto& animal : std::exchange(_animals, {})) animal->Destroy();
}

std::span<const AviaryEntityVisualData> AviaryViewVisual::EntityPositions() const {
    return visualLevels.at(Aviary().Level).Entities;
}

Vector3 AviaryViewVisual::ExpectItem() {
    const auto places = EntityPositions();
    const int place = Aviary().EntityCount - 1;
    // The item is expected at the place of the last counted animal: a count of 3 gives index 2.
    // With no animals, or more than there are places, it is the aviary's own position.
    return place >= 0 && place < std::ssize(places) ? places[place].Position->Position() : Owner().Position();
}

void AviaryViewVisual::SetFront(bool isFront) {
    EntityViewVisual::SetFront(isFront);
    // The fence animator hands its sprites back to this view, so they get their layers from the
    // same SetLayer.
    fenceAnimator->SetFront(
        isFront, [this](SpriteRenderer& sprite, bool front) { SetLayer(Ref<SpriteRenderer>(sprite), front); });
}

}  // namespace game
