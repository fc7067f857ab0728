#pragma once

#include <string>
#include <string_view>

#include "features/buildings/i_collection_service.h"

namespace game {

class HouseService;
struct EntityChain;

class CollectionService final : public ICollectionService {
public:
    explicit CollectionService(HouseService& houses) : _houses(houses) {}

    std::string GetCurrentHouseCollection() const override;
    std::string GetPreviousHouseCollection() const override;

private:
    std::string CollectionOf(const EntityChain* chain, std::string_view which) const;

    HouseService& _houses;
};

}  // namespace game
