#pragma once

#include <algorithm>
#include <string_view>
#include <vector>

#include "features/buildings/decorating/decoration.h"

namespace game {

// The looks that the player has, and those that he has chosen.
class IDecoratingService {
public:
    virtual ~IDecoratingService() = default;

    virtual const std::vector<DecorationGroup>& DecoratingGroups() const = 0;
    // True only on the main map, and only if the player's level is high enough.
    virtual bool IsFeatureEnable() const = 0;
    virtual bool IsDecoration(std::string_view id) const = 0;
    virtual void OpenDecoration(std::string_view id) = 0;
    virtual void ActivateDecoration(std::string_view id) = 0;
    // The look that the map shows. For an unknown group it logs an error, and returns a decoration without a Config.
    virtual Decoration GetActiveOrDefaultDecoration(std::string_view groupId) const = 0;

    // Null when there is none.
    const DecorationGroup* FindGroup(std::string_view groupId) const {
        auto found = std::ranges::find(DecoratingGroups(), groupId, &DecorationGroup::Id);
        return found == DecoratingGroups().end() ? nullptr : &*found;
    }
    bool Owns(std::string_view id) const {
        return std::ranges::any_of(DecoratingGroups(), [id](const DecorationGroup& group) {
            return std::ranges::any_of(group.Decorations, [id](const Decoration& decoration) {
                return decoration.Config->Id == id && decoration.IsOpen();
            });
        });
    }
};

}  // namespace game
