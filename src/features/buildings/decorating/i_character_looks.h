#pragma once

#include <string>
#include <string_view>

namespace game {

// The way from a neighbour's order to his wardrobe.
class ICharacterLooks {
public:
    virtual ~ICharacterLooks() = default;
    virtual bool IsDecoratingEnable() const = 0;
    virtual bool HasNewDecoration(std::string_view characterId) const = 0;
    // Queues the decorating window, on that character's page.
    virtual void OpenDecorationWindow(const std::string& characterId) = 0;
};

}  // namespace game
