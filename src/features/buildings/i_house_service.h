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

    // The chain of the house that is being built; null when there are no houses.
    virtual const EntityChain* GetCurrentHouse() const = 0;
    // The ids of their configs.
    virtual std::vector<std::string> GetBuiltHouses() const = 0;
    // The position of a chain among the chains of all houses, counted from 0.
    virtual int GetHouseIndex(std::string_view chainId) const = 0;
    // Null when the id isn't that of a house.
    virtual const HouseConfig* GetHouseConfig(std::string_view houseId) const = 0;
    // Whether the house has all its stars, and so accepts no more parts. Works on every map.
    virtual bool IsFull(const HouseConfig& house) const = 0;

    // What the ids in this chain begin with; empty when there is no such chain.
    virtual std::string GetHousePrefixFromChain(std::string_view chainId) const = 0;
    virtual std::string GetGeneratorPrefixFromChain(std::string_view chainId) const = 0;
    virtual std::string GetCollectionPrefixFromChain(std::string_view chainId) const = 0;
};

}  // namespace game
