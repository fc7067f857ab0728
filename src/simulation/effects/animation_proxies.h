#pragma once

#include <string_view>

#include "engine/scene/component.h"

// Components that stand beside an animator, and pass its events on to a view elsewhere in the template.
namespace game {

class EntityBackContainerView;
class OfferObjectView;

class BackViewProxy final : public engine::Component {
public:
    engine::Ref<EntityBackContainerView> BackView;
    RECORD_FROM(engine::Component, BackViewProxy, BackView)

    // Does nothing for an obstructed entity, which keeps the marks that show that.
    void PlayBackViewAnimation(std::string_view key);
};

class OfferViewCallbackReceiver final : public engine::Component {
public:
    engine::Ref<OfferObjectView> OfferView;
    RECORD_FROM(engine::Component, OfferViewCallbackReceiver, OfferView)

    void OnDestroyCallback();
};

}  // namespace game
