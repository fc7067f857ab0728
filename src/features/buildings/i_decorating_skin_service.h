#pragma once

#include <string>
#include <string_view>

namespace game {

class IDecoratingSkinService {
public:
    virtual ~IDecoratingSkinService() = default;
    // The skin in which a character appears in dialogues.
    virtual std::string GetSkinIdForDialogue(std::string_view characterId) const = 0;
};

}  // namespace game
