/*
 * Declares the window's bound fields and the services behind its two buttons. SetData fills the
 * fields and keeps the action that either way of paying ends in.
 */
#pragma once

#include <functional>
#include <string>

#include "engine/math/vector.h"
#include "engine/scene/ref.h"
#include "ui/windows/animated_window_base.h"

namespace game {

class AdButton;
class GameState;
class IConfigManager;
class IEventProvider;
class IShopWindows;
class IWallet;

// One item, and its price or the ad that pays for it.
class EntityOfferViewModel final : public AnimatedWindowBase {
public:
    std::string OfferIcon;
    std::string OfferName;
    // Set together with CurrencyCount, and only when the offer has a price instead of an ad.
    std::string CurrencyIcon;
    int CurrencyCount = 0;
    bool IsForAd = false;

    void Construct(IConfigManager& configs, IWallet& wallet, IEventProvider& events, GameState& state,
                   IShopWindows& shops);
    void SetData(const std::string& entityId, std::string priceId, int priceValue, std::function<void()> take);
    void BuyButtonClick();
    void AdButtonClick();

    BOUND(OfferIcon, OfferName, CurrencyIcon, CurrencyCount, IsForAd, BuyButtonClick, AdButtonClick)
    RECORD_FROM(AnimatedWindowBase, EntityOfferViewModel, _adButton)

private:
    void OnWindowClose() override;

    engine::Ref<AdButton> _adButton;
    // These pointers are null until Construct has run, and the window doesn't own what they point
    // to.
    const IConfigManager* _configs = nullptr;
    const IWallet* _wallet = nullptr;
    IEventProvider* _events = nullptr;
    GameState* _state = nullptr;
    IShopWindows* _shops = nullptr;
    std::string _priceId;
    // Empty until SetData. Calling an empty std::function throws, so no click may come before
    // that.
    std::function<void()> _take;
};

}  // namespace game
