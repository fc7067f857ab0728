#pragma once

#include <string>
#include <vector>

namespace game {

struct EntityChain;

// The characters, who place orders.
class ICharacterService {
public:
    virtual ~ICharacterService() = default;
    // The first chain that isn't finished, or null.
    virtual const EntityChain* GetCurrentCharacter() const = 0;
    // What orders can ask for now.
    virtual std::vector<std::string> GetCurrentIngredientIds() const = 0;
};

}  // namespace game
