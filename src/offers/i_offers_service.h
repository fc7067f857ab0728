#pragma once

#include <memory>
#include <string_view>

#include "engine/math/vector.h"

namespace game {

class BaseOfferProcessor;
struct RewardObject;

// What has started a pass over all offers.
enum class OfferProcessMode { Restart = 1, Default = 2, MapChange = 3 };

// The status machine of the offers. Unknown ids are ignored.
class IOffersService {
public:
    virtual ~IOffersService() = default;

    // While an offer's window is open, this collects the board items of all that is granted.
    std::shared_ptr<RewardObject> CurrentRewardObject;

    virtual void Launch(std::string_view id) = 0;
    // Runs a pass at once, even inside another one.
    virtual void ProcessOffers(OfferProcessMode mode) = 0;
    // The player has declined it.
    virtual void Stop(std::string_view id) = 0;
    // The player has taken it.
    virtual void Complete(std::string_view id) = 0;
    // After its present run it finishes for good.
    virtual void MarkDeactivated(std::string_view id) = 0;

    // Null for an offer that hasn't been launched, and for one of another kind.
    template <class T = BaseOfferProcessor>
    T* TryGetProcessor(std::string_view id) const {
        return dynamic_cast<T*>(FindProcessor(id));
    }

private:
    virtual BaseOfferProcessor* FindProcessor(std::string_view id) const = 0;
};

}  // namespace game
