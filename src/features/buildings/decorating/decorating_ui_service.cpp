/*
 * Works out from the looks' saved flags whether a group can be shown and how it is marked. The
 * checks by id first look up the group and answer false when there is none, while the static ones
 * need just the group.
 */
#include "features/buildings/decorating/decorating_ui_service.h"

#include <algorithm>

#include "features/buildings/decorating/decoration.h"
#include "features/buildings/i_decorating_service.h"

namespace game {

using namespace engine;

bool DecoratingUIService::CanGroupBeShown(std::string_view groupId) const {
    const DecorationGroup* group = _decorating.FindGroup(groupId);
    return group && IsGroupOpen(*group);
}

bool DecoratingUIService::IsGroupOpen(const DecorationGroup& group) {
    return std::ranges::any_of(group.Decorations, &Decoration::IsOpen);
}

// One new look that isn't a default decides the result at once. A new default gives BrandNew only
// if no other look is open: a new default beside locked looks is BrandNew, but beside an open,
// already seen look it is Checked.
DecoratingUIService::GroupStatus DecoratingUIService::GetStatus(const DecorationGroup& group) {
    bool hasChoice = false;
    bool hasNewDefault = false;
    for (const Decoration& decoration : group.Decorations) {
        if (decoration.IsDefault()) {
            hasNewDefault |= decoration.IsNew() && CanMarkedAsNew(decoration);
        } else if (decoration.IsNew()) {
            return GroupStatus::New;
        } else {
            hasChoice |= decoration.IsOpen();
        }
    }
    return hasNewDefault && !hasChoice ? GroupStatus::BrandNew : GroupStatus::Checked;
}

bool DecoratingUIService::HasNewDecoration(std::string_view groupId) const {
    const DecorationGroup* group = _decorating.FindGroup(groupId);
    return group && HasNewDecoration(*group);
}

bool DecoratingUIService::HasNewDecoration() const {
    return std::ranges::any_of(_decorating.DecoratingGroups(),
                               [](const DecorationGroup& group) { return HasNewDecoration(group); });
}

bool DecoratingUIService::CanMarkedAsNew(const Decoration& decoration) {
    return !decoration.IsDefault() || decoration.Config->Tag != DecorationTag::Main;
}

}  // namespace game
