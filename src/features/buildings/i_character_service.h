#pragma once

#include <string>
#include <vector>

namespace game {

struct EntityChain;

// The characters, who place orders.
class ICharacterService {
public:
    virtual ~ICharacterService() = default;
    // Whose pieces are to be found now: the first who hasn't been mended yet. Null before his land is open.
    virtual const EntityChain* GetCurrentCharacter() const = 0;
    virtual bool IsLandOpen(const EntityChain& character) const = 0;
    // What orders can ask for now.
    virtual std::vector<std::string> GetCurrentIngredientIds() const = 0;
};

}  // namespace game
