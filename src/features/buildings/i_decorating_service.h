#pragma once

#include <algorithm>
#include <string_view>
#include <vector>

#include "features/buildings/decorating/decoration.h"

namespace game {

// The looks that the player owns, and those that he has chosen.
class IDecoratingService {
public:
    virtual ~IDecoratingService() = default;

    virtual const std::vector<DecorationGroup>& DecoratingGroups() const = 0;
    // From its level on, and only on the main map.
    virtual bool IsFeatureEnable() const = 0;
    virtual bool IsDecoration(std::string_view id) const = 0;
    virtual void OpenDecoration(std::string_view id) = 0;
    virtual void ActivateDecoration(std::string_view id) = 0;
    // What the map shows. Without a Config, and reported, for an unknown group.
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
