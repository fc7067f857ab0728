#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace game {

// The goods that houses make.
class IManufacturingHelperService {
public:
    virtual ~IManufacturingHelperService() = default;
    virtual bool IsGoods(std::string_view id) const = 0;
    // Goods that the player can make now.
    virtual std::vector<std::string> GetAvailableGoods() const = 0;
    virtual bool IsGoodsAvailable(std::string_view goodsId) const = 0;
    virtual void UnlockNewGoods(std::string_view goodsId) = 0;
};

}  // namespace game
