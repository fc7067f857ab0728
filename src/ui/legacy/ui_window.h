#pragma once

#include "engine/scene/component.h"

namespace game {

// A window of the legacy root, as far as its view models and extensions know it.
class UIWindow : public engine::Component {
public:
    virtual void Close() = 0;
};

}  // namespace game
