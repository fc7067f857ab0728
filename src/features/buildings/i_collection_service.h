#pragma once

#include <string>

namespace game {

// The chests that belong to houses: what their ids begin with, or nothing.
class ICollectionService {
public:
    virtual ~ICollectionService() = default;
    virtual std::string GetCurrentHouseCollection() const = 0;
    virtual std::string GetPreviousHouseCollection() const = 0;
};

}  // namespace game
