#pragma once

#include <string>
#include <vector>

#include "liveops/framework/obsolete/handlers/entity_obsolete_handler.h"

namespace game {

class ICharacterService;
struct EntityChain;

// Once a character has been found, his pieces are obsolete. If the land of the next character is open, rewards that
// haven't been paid yet give the pieces of that one instead.
class CharacterEntityObsoleteHandler final : public EntityObsoleteHandler {
public:
    CharacterEntityObsoleteHandler(const ObsoleteHandlerServices& services, ICharacterService& characters)
        : EntityObsoleteHandler(services), _characters(characters) {}
    void Initialize() override;

private:
    void UpdateIds() const;
    void OnExplored(const std::string& entityId) const;
    void SwapRewards(const EntityChain& found, const EntityChain& next) const;

    const ICharacterService& _characters;
    std::vector<const EntityChain*> _characterChains;
};

}  // namespace game
