/*
 * Declares the view of an aviary and the scene data it is drawn from. Each entry of visualLevels
 * pairs the root object of one level with the places for its animals, and the component's level is
 * the index into that list. The view also receives calls from outside: from its fence, from
 * arriving items and from animations, and these move AviaryVisualState on.
 */
#pragma once

#include <span>
#include <vector>

#include "engine/math/vector.h"
#include "engine/records/describe.h"
#include "engine/scene/ref.h"
#include "engine/scene/template.h"
#include "simulation/effects/fences/fence_animator.h"
#include "simulation/views/entity_view_visual.h"
#include "simulation/views/i_item_receiver.h"

namespace engine {
class Animator;
class Container;
class Object;
class ParticleSystem;
}  // namespace engine

namespace game {

class AviaryFenceAnimator;
class AviaryRepairFenceAnimator;
class GameEntityView;
struct AviaryComponent;

// Where one animal stands.
struct AviaryEntityVisualData {
    engine::Ref<engine::Object> Position;
    // Replaces animalTemplate for this place alone. Its copy must have an AnimalViewVisual,
    // because it is made as one.
    engine::TemplateRef Visual;  // the aviary's own animal, unless given
    bool Flipped = false;
    float Scale = 1;

    RECORD(AviaryEntityVisualData, Position, Visual, Flipped, Scale)
};

struct AviaryVisualData {
    engine::Ref<engine::Object> Visual;
    // The order matters: animals fill the places from the front, and the size limits how many are
    // drawn.
    std::vector<AviaryEntityVisualData> Entities;

    RECORD(AviaryVisualData, Visual, Entities)
};

// What the view has shown so far, which may lag behind the component while an animation plays.
// Broken is entered from Normal and goes back to it, apart from the upgrade steps.
enum class AviaryVisualState { Normal, PreUpgradeSwap, PreUpgradeFence, Upgrading, PostUpgrade, Broken };

// A pen with its animals. An upgrade is played step by step: its animations say when the look may change.
class AviaryViewVisual final : public EntityViewVisual, public IFencedVisual, public IItemReceiver {
public:
    std::vector<AviaryVisualData> visualLevels;
    engine::TemplateRef animalTemplate;
    engine::Ref<engine::Object> fenceRoot, repairFenceRoot;
    engine::Ref<engine::Animator> animator;
    engine::Ref<engine::ParticleSystem> upgradeFx;
    engine::Ref<AviaryFenceAnimator> fenceAnimator;
    engine::Ref<AviaryRepairFenceAnimator> repairFenceAnimator;

    RECORD_FROM(EntityViewVisual, AviaryViewVisual, visualLevels, animalTemplate, fenceRoot, repairFenceRoot, animator,
                upgradeFx, fenceAnimator, repairFenceAnimator)

    void Construct(engine::Container& container) { _container = &container; }

    void Init(GameEntityView& view) override;
    void UpdateData() override;
    void SetFront(bool isFront) override;

    AviaryVisualState AviaryState() const { return _state; }
    std::span<const AviaryEntityVisualData> EntityPositions() const;

    engine::Vector3 ExpectItem() override;
    // An arrived item refreshes the view like the animation event does, so a new animal can be
    // drawn then.
    void OnItemArrived() override { OnVisualReached(); }
    void OnFenceFinished() override;

    // For animations.
    void OnVisualReached() { UpdateData(); }
    void OnSwapAnimation();

private:
    const AviaryComponent& Aviary() const;
    void ShowMaterial();
    void ShowFences(bool isBuilding, bool isRepairing);
    void ShowLevel();
    void DrawAnimals();
    void DestroyAnimals();

    // Borrowed from Construct, and passed on as the injector for each copied animal, so it must be
    // set before animals are drawn.
    engine::Container* _container = nullptr;
    AviaryVisualState _state = AviaryVisualState::Normal;
    // The index of an animal here is also the index of its place in the level's Entities.
    std::vector<engine::Ref<engine::Object>> _animals;
    int _visualLevel = 0;  // the level whose places the animals stand on
};

}  // namespace game
