#pragma once

#include <string>

#include "ui/windows/animated_window_base.h"

namespace game {

class ResourcesShopPopupViewModel;

// Asks the player whether he wants to pay for a new stock.
class ResourcesShopConfirmRefreshPopupViewModel final : public AnimatedWindowBase {
public:
    engine::Property<std::string> CurrencyIcon{this};
    engine::Property<int> CurrencyValue{this};

    void Init(ResourcesShopPopupViewModel& shopWindow);
    void CancelButtonClick() { Close(); }
    void RefreshButtonClick();

    BOUND(CurrencyIcon, CurrencyValue, CancelButtonClick, RefreshButtonClick)
    RECORD_FROM(AnimatedWindowBase, ResourcesShopConfirmRefreshPopupViewModel)

private:
    engine::Ref<ResourcesShopPopupViewModel> _shopWindow;
};

// Shows a short text about an item.
class ResourcesShopCommonItemInfoPopupViewModel final : public AnimatedWindowBase {
public:
    engine::Property<std::string> Description{this};

    void Init(std::string description) { Description = std::move(description); }
    void OkButtonClick() { Close(); }

    BOUND(Description, OkButtonClick)
    RECORD_FROM(AnimatedWindowBase, ResourcesShopCommonItemInfoPopupViewModel)
};

}  // namespace game
