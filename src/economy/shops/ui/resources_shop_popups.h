#pragma once

#include <string>

#include "ui/windows/animated_window_base.h"

namespace game {

class ResourcesShopPopupViewModel;

// New stock now, for a price?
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

// A few words on a ware.
class ResourcesShopCommonItemInfoPopupViewModel final : public AnimatedWindowBase {
public:
    engine::Property<std::string> Description{this};

    void Init(std::string description) { Description = std::move(description); }
    void OkButtonClick() { Close(); }

    BOUND(Description, OkButtonClick)
    RECORD_FROM(AnimatedWindowBase, ResourcesShopCommonItemInfoPopupViewModel)
};

}  // namespace game
