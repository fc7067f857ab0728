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

// One of the four slots of a house: empty, waiting for a part that is ready on the board, or filled.
class HousePartVisual final : public engine::Component {
public:
    engine::Ref<engine::SpriteRenderer> MainObject;  // the placed part
    engine::Ref<engine::SpriteRenderer> DefaultPlatform;
    engine::Ref<engine::SpriteRenderer> PreparedPlatform;
    engine::Ref<engine::Object> PreparedObject;
    RECORD_FROM(engine::Component, HousePartVisual, MainObject, DefaultPlatform, PreparedPlatform, PreparedObject)

    void SetSprite(const engine::SpriteRef& sprite);
    void SetState(HousePartState state);
    void SetFront(bool isFront);
};

}  // namespace game
