#pragma once

#include <memory>
#include <string_view>

#include "engine/math/vector.h"

namespace game {

class BaseOfferProcessor;
struct RewardObject;

// Why a pass runs.
enum class OfferProcessMode { Restart = 1, Default = 2, MapChange = 3 };

// The offers' own status machine. An unknown id is passed over in silence.
class IOffersService {
public:
    virtual ~IOffersService() = default;

    // Takes the board items of every grant while an offer's window is open.
    std::shared_ptr<RewardObject> CurrentRewardObject;

    virtual void Launch(std::string_view id) = 0;
    // Runs at once, also inside another pass.
    virtual void ProcessOffers(OfferProcessMode mode) = 0;
    // The player has declined it.
    virtual void Stop(std::string_view id) = 0;
    // The player has taken it.
    virtual void Complete(std::string_view id) = 0;
    // It finishes for good at its next end.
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
