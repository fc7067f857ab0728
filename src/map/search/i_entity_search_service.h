#pragma once

#include <string>

namespace game {

// Leads the player to where an item comes from.
class IEntitySearchService {
public:
    virtual ~IEntitySearchService() = default;

    // Goods, a product or a tool. Nothing happens when its source isn't on the board.
    virtual void SearchEntity(const std::string& entityId) = 0;
    // False when no built house makes them.
    virtual bool TrySearchGoodsSource(const std::string& goodsId) = 0;
};

}  // namespace game
