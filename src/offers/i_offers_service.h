#pragma once

#include <string_view>

namespace game {

// Why a pass runs.
enum class OfferProcessMode { Restart = 1, Default = 2, MapChange = 3 };

// The offers' own status machine.
class IOffersService {
public:
    virtual ~IOffersService() = default;
    virtual void Launch(std::string_view id) = 0;
    virtual void ProcessOffers(OfferProcessMode mode) = 0;
    // It finishes for good at its next end.
    virtual void MarkDeactivated(std::string_view id) = 0;
    virtual void Stop(std::string_view id) = 0;
};

class NoOffers : public IOffersService {
public:
    void Launch(std::string_view) override {}
    void ProcessOffers(OfferProcessMode) override {}
    void MarkDeactivated(std::string_view) override {}
    void Stop(std::string_view) override {}
};

}  // namespace game
