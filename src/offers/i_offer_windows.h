#pragma once

#include <string>
#include <string_view>

#include "engine/math/vector.h"
#include "save/config/liveops/offer_configs.h"

namespace game {

class UiWindowBase;

// What the rules ask of the offers' windows.
class IOfferWindows {
public:
    virtual ~IOfferWindows() = default;
    // Called once, after the first pass.
    virtual void Initialize() = 0;
    // Queues the window.
    virtual void ShowOfferPopUp(const std::string& id, OfferType offerType, bool hideSwitchPanel) = 0;
    // Whether the offer's window is open, and the player can still answer.
    virtual bool IsOfferWindowOpened(std::string_view id) const = 0;
    // Empty when the window belongs to no offer.
    virtual std::string_view OfferIdOf(const UiWindowBase& window) const = 0;
    // For a window that has closed: whether a travel closed it, so that it must be shown again.
    virtual bool WasLeftBehind(const UiWindowBase& window) const = 0;
};

}  // namespace game
