#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace game {

struct EntityChain;
struct HouseConfig;

// The houses, which the player builds one after another.
class IHouseService {
public:
    virtual ~IHouseService() = default;

    // The chain of the one being built; null without houses.
    virtual const EntityChain* GetCurrentHouse() const = 0;
    // Their config ids.
    virtual std::vector<std::string> GetBuiltHouses() const = 0;
    // The place of a chain among the house chains, from 0.
    virtual int GetHouseIndex(std::string_view chainId) const = 0;
    // Null for an id that is no house.
    virtual const HouseConfig* GetHouseConfig(std::string_view houseId) const = 0;
    // Whether it takes no more parts, for it has all its stars. Asked on any map.
    virtual bool IsFull(const HouseConfig& house) const = 0;

    // What the ids of a chain's items begin with; empty for an id that is no chain of that kind.
    virtual std::string GetHousePrefixFromChain(std::string_view chainId) const = 0;
    virtual std::string GetGeneratorPrefixFromChain(std::string_view chainId) const = 0;
    virtual std::string GetCollectionPrefixFromChain(std::string_view chainId) const = 0;
};

}  // namespace game
