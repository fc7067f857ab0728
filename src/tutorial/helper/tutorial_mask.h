#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/motion/tween.h"
#include "engine/scene/component.h"

namespace engine {
class SpriteRenderer;
}

namespace game {

class GameState;
class IHarborLessons;
class MapLevelDataProvider;

// Changes objects that exist only on one map, so that the mask can dim them, too.
class ITutorialMaskObjectsHandler {
public:
    virtual ~ITutorialMaskObjectsHandler() = default;
    virtual void SetObjectsState(bool isMaskActive) = 0;
};

// Dims the map, except for what TutorialHelper has brought to the front.
class TutorialMask final : public engine::Component {
public:
    void Construct(MapLevelDataProvider& mapLevel, GameState& state, IHarborLessons& harbor);

    bool IsActive() const { return _isActive; }
    void SetState(bool isActive);

    RECORD_FROM(engine::Component, TutorialMask, maskObject, maskRenderer, maskingDuration)

private:
    void Show(bool isShown);

    engine::Ref<engine::Object> maskObject;
    engine::Ref<engine::SpriteRenderer> maskRenderer;
    float maskingDuration = 0;

    MapLevelDataProvider* _mapLevel = nullptr;
    std::map<std::string, std::unique_ptr<ITutorialMaskObjectsHandler>> _handlers;  // by the map's id
    bool _isActive = false;
    engine::Tween _fade;
};

}  // namespace game
