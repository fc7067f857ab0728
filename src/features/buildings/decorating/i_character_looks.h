#pragma once

#include <string>
#include <string_view>

namespace game {

struct BaseGameConfig;

// Tells how a neighbour looks, and opens his wardrobe.
class ICharacterLooks {
public:
    virtual ~ICharacterLooks() = default;
    // His picture with the look that the player has chosen. A character without a wardrobe has only one picture.
    virtual std::string IconOf(const BaseGameConfig& character) const = 0;
    virtual bool IsDecoratingEnable() const = 0;
    virtual bool HasNewDecoration(std::string_view characterId) const = 0;
    // Queues the decorating window, open at this character's page.
    virtual void OpenDecorationWindow(const std::string& characterId) = 0;
};

}  // namespace game
