#pragma once

#include <string>

#include "save/config/liveops/offer_configs.h"
#include "ui/sequence/i_game_action_creator.h"

namespace game {

// The windows of running offers, for those who advertise them.
class IOfferWindows {
public:
    virtual ~IOfferWindows() = default;
    virtual void ShowOfferPopUp(const std::string& id, OfferType type, bool hideSwitchPanel) = 0;
};

class NoOfferWindows final : public IOfferWindows {
public:
    void ShowOfferPopUp(const std::string&, OfferType, bool) override { SkipMissingWindow("OfferViewModel"); }
};

}  // namespace game
