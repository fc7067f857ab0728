#pragma once

#include <string>
#include <string_view>

namespace game {

struct BaseGameConfig;

// What a neighbour wears, and the way to his wardrobe.
class ICharacterLooks {
public:
    virtual ~ICharacterLooks() = default;
    // As the player has dressed him. What has no wardrobe has but one picture.
    virtual std::string IconOf(const BaseGameConfig& character) const = 0;
    virtual bool IsDecoratingEnable() const = 0;
    virtual bool HasNewDecoration(std::string_view characterId) const = 0;
    // Queues the decorating window, on that character's page.
    virtual void OpenDecorationWindow(const std::string& characterId) = 0;
};

}  // namespace game
