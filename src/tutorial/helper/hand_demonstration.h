#pragma once

#include "engine/graphics/sprite_ref.h"
#include "engine/math/vector.h"
#include "engine/motion/tween.h"
#include "engine/scene/component.h"
#include "tutorial/helper/bubbles_aside.h"

namespace engine {
class Animator;
class Image;
}  // namespace engine

namespace game {

class GameEntityView;

// A hand that picks something up and drags it to its target, again and again.
class HandDemonstration : public engine::Component {
public:
    void StartAnimation();
    // Also hides the hand.
    void StopAnimation();

    // In world coordinates.
    engine::Vector3 DefaultPosition() const { return _default; }
    engine::Vector3 TargetPosition() const { return _target; }
    // The way from the position of the dragged thing to the tip of the finger.
    engine::Vector3 Grip() const;

    RECORD_FROM(engine::Component, HandDemonstration, visual, handAnimator, fxObject, reachDuration, pauseDuration,
                moveDuration, endDelay)

protected:
    void Demonstrate(engine::Object& moved, engine::Vector3 from, engine::Vector3 to);
    void PutHandAt(engine::Vector3 grip);

private:
    engine::Tween Glide(engine::Vector3 from, engine::Vector3 to, float seconds);
    void ShowHand(bool isShown);

    engine::Ref<engine::Object> visual;  // the hand
    engine::Ref<engine::Animator> handAnimator;
    engine::Ref<engine::Object> fxObject;
    float reachDuration = 0;
    float pauseDuration = 0;
    float moveDuration = 0;
    float endDelay = 0;

    engine::Ref<engine::Object> _moved;
    engine::Vector3 _start, _default, _target;
    engine::Tween _sequence;
};

// Drags the ghost of an item over the board. If the player moves the item, the ghost starts from its new place.
class TutorialEntityView final : public HandDemonstration, public engine::IUpdated {
public:
    engine::Ref<GameEntityView> View;

    // The drag starts at the place of this view.
    void SetData(GameEntityView& view, engine::Vector3 targetPosition);
    // Sets the real item, so that the hand holds the ghost where a finger could take the item.
    void SetItem(GameEntityView& item);
    // The demonstration ends as soon as the player has moved the item himself.
    void GoWithItem() { _goesWithItem = true; }

    RECORD_FROM(HandDemonstration, TutorialEntityView)

private:
    void OnUpdate() override;
    // Whether the item no longer moves.
    bool HasLanded();

    engine::Ref<GameEntityView> _item;
    engine::Vector3 _itemPlace, _itemNow;
    engine::Vector3 _grip;  // where a finger can take the item
    bool _goesWithItem = false;
    BubblesAside _bubbles;
};

// Drags an icon through a window.
class TutorialUIView final : public HandDemonstration {
public:
    void SetData(engine::Vector3 basePosition, engine::Vector3 targetPosition);
    void SetIcon(engine::SpriteRef icon);

    RECORD_FROM(HandDemonstration, TutorialUIView, parentTransform, image)

private:
    engine::Ref<engine::Object> parentTransform;
    engine::Ref<engine::Image> image;
};

}  // namespace game
