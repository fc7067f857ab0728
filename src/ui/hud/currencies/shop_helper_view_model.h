#pragma once

#include <string_view>

#include "engine/scene/component.h"

namespace game {

class GameUIViewModel;
class IEventProvider;
class IShopWindows;

// Decides what opens when the player lacks gems.
class ShopHelperViewModel final : public engine::Component {
public:
    void Construct(IShopWindows& shops, IEventProvider& events);
    // Does nothing for other currencies.
    void ShowCurrencyShop(std::string_view currencyId);

    RECORD_FROM(engine::Component, ShopHelperViewModel, gameUI)

private:
    engine::Ref<GameUIViewModel> gameUI;
    IShopWindows* _shops = nullptr;
    IEventProvider* _events = nullptr;
};

}  // namespace game
