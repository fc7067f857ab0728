#pragma once

#include "debug/menu/cheat_page.h"

namespace game {

// Offers, by their ids.
class OffersCheats final : public CheatSet {
public:
    static void Describe(CheatPage<OffersCheats>& page);

    void StartOffer(const std::string& id);
    void GetOfferInfo(const std::string& id);
};

// Single items for sale that float over the board.
class EntityOfferCheats final : public CheatSet {
public:
    static void Describe(CheatPage<EntityOfferCheats>& page);

    void AddEntity(int x, int y, const std::string& offerID);
    void OverrideOffersFlags(int overrideFlag);
};

}  // namespace game
