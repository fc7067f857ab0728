#pragma once

#include "engine/scene/component.h"
#include "engine/scene/ref.h"

namespace engine {
class Object;
class SpriteRef;
class SpriteRenderer;
}  // namespace engine

namespace game {

enum class HousePartState { Disabled, Default, Prepared, Full };

// One of the four places for parts in a house: it is empty, filled, or a fitting part waits on the board.
class HousePartVisual final : public engine::Component {
public:
    engine::Ref<engine::SpriteRenderer> MainObject;  // the part that was put in
    engine::Ref<engine::SpriteRenderer> DefaultPlatform;
    engine::Ref<engine::SpriteRenderer> PreparedPlatform;
    engine::Ref<engine::Object> PreparedObject;
    RECORD_FROM(engine::Component, HousePartVisual, MainObject, DefaultPlatform, PreparedPlatform, PreparedObject)

    void SetSprite(const engine::SpriteRef& sprite);
    void SetState(HousePartState state);
    void SetFront(bool isFront);
};

}  // namespace game
