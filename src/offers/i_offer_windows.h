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
    // Once, after the first pass.
    virtual void Initialize() = 0;
    // Only queues it.
    virtual void ShowOfferPopUp(const std::string& id, OfferType offerType, bool hideSwitchPanel) = 0;
    // And he can still answer it.
    virtual bool IsOfferWindowOpened(std::string_view id) const = 0;
    // Empty for a window of no offer.
    virtual std::string_view OfferIdOf(const UiWindowBase& window) const = 0;
    // Of one that has closed: a travel took it away, so it comes again.
    virtual bool WasLeftBehind(const UiWindowBase& window) const = 0;
};

}  // namespace game
