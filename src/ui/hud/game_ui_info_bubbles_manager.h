#pragma once

#include <string_view>

#include "engine/scene/component.h"

namespace game {

// The toasts.
class GameUIInfoBubblesManager : public engine::Component {
public:
    void ShowProductSourceBoosterErrorBubble();
    void ShowNotEnoughResourcesBubble(std::string_view currencyId, bool openShop);
};

}  // namespace game
