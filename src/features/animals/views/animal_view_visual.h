#pragma once

#include "engine/graphics/material_ref.h"
#include "engine/scene/component.h"
#include "engine/scene/ref.h"
#include "simulation/views/entity_view_visual.h"

namespace engine {
class Animator;
class Skeleton;
}  // namespace engine

namespace game {

class AviaryService;
class GameEntityView;
class IEventRouter;
struct GameUISettings;

// A toy that stirs now and then, begs while it is hungry and jumps for joy when it is fed. The animals in an aviary are
// made from the same template, without an entity.
class AnimalViewVisual final : public EntityViewVisual {
public:
    engine::Ref<engine::Skeleton> skeleton;  // absent where the animal is one picture
    engine::Ref<engine::Animator> animator;  // its first state is the idle motion
    engine::Ref<engine::Animator> moodAnimator;
    engine::MaterialRef normalMaterial, lockedMaterial, greyMaterial;
    bool DelayInitialAnim = true;

    RECORD_FROM(EntityViewVisual, AnimalViewVisual, skeleton, animator, moodAnimator, normalMaterial, lockedMaterial,
                greyMaterial, DelayInitialAnim)

    void Construct(AviaryService& aviaries, IEventRouter& events, const GameUISettings& uiSettings) {
        _aviaries = &aviaries;
        _events = &events;
        _uiSettings = &uiSettings;
    }

    void Init(GameEntityView& view) override;
    void UpdateData() override;
    void SetFront(bool isFront) override;

    // Until its next motion.
    void PauseAnimation();
    void SetBegging(bool isBegging);
    void SetFlipped(bool isFlipped);

private:
    void OnStarted() override;
    void PauseBetween(float shortest, float longest);
    void Stir();
    void Rejoice();
    void ShowStateOnSkeleton();

    AviaryService* _aviaries = nullptr;
    IEventRouter* _events = nullptr;
    const GameUISettings* _uiSettings = nullptr;
    bool _isFinal = false;
    bool _isBegging = false;
};

// Stands beside the animal's animator.
class AnimalAnimationEventReceiver final : public engine::Component {
public:
    engine::Ref<AnimalViewVisual> animalVisual;

    RECORD_FROM(engine::Component, AnimalAnimationEventReceiver, animalVisual)

    void OnAnimationFinished() { animalVisual->PauseAnimation(); }
};

}  // namespace game
