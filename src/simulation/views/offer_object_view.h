#pragma once

#include "engine/scene/component.h"
#include "engine/tasks/task.h"

namespace game {

struct EntityOfferConfig;

// The offer of a single item that flies over the board.
class OfferObjectView final : public engine::Component {
public:
    RECORD_FROM(engine::Component, OfferObjectView)

    const EntityOfferConfig* OfferConfig = nullptr;
    float Lifetime = 0;

    engine::Task<> SetOfferData(const EntityOfferConfig* offer);
    // Plays the animation that ends in OnDestroyCallback.
    void SelfDestroy();
    void OnDestroyCallback();
};

}  // namespace game
