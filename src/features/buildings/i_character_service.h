#pragma once

#include <string>
#include <vector>

namespace game {

struct EntityChain;

// The characters, who place orders.
class ICharacterService {
public:
    virtual ~ICharacterService() = default;
    // The character whose pieces can be found now: the first one who isn't complete. Null until his land is open.
    virtual const EntityChain* GetCurrentCharacter() const = 0;
    virtual bool IsLandOpen(const EntityChain& character) const = 0;
    // The ingredients that orders can need now.
    virtual std::vector<std::string> GetCurrentIngredientIds() const = 0;
};

}  // namespace game
