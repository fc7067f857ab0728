#pragma once

#include <string>

namespace game {

// Finds the chests that belong to houses. Returns what their ids begin with; empty when there are none.
class ICollectionService {
public:
    virtual ~ICollectionService() = default;
    virtual std::string GetCurrentHouseCollection() const = 0;
    virtual std::string GetPreviousHouseCollection() const = 0;
};

}  // namespace game
