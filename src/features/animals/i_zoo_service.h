#pragma once

#include <vector>

namespace game {

struct EntityChain;

// The animals: the chains of each rarity that suit the player's level in the zoo.
class IZooService {
public:
    virtual ~IZooService() = default;
    virtual std::vector<const EntityChain*> GetCommonChains() const = 0;
    virtual std::vector<const EntityChain*> GetRareChains() const = 0;
    virtual std::vector<const EntityChain*> GetEpicChains() const = 0;
};

}  // namespace game
