#pragma once

#include <string_view>

namespace game {

class IDecoratingService;
struct Decoration;
struct DecorationGroup;

// Knows which groups the player can see, and which ones are marked as new.
class DecoratingUIService {
public:
    enum class GroupStatus { BrandNew, New, Checked };

    explicit DecoratingUIService(IDecoratingService& decorating) : _decorating(decorating) {}

    bool CanGroupBeShown(std::string_view groupId) const;
    static bool IsGroupOpen(const DecorationGroup& group);

    // New: there is a look that the player hasn't tried. BrandNew: the group itself has just appeared.
    static GroupStatus GetStatus(const DecorationGroup& group);
    static bool IsBrandNew(const DecorationGroup& group) { return GetStatus(group) == GroupStatus::BrandNew; }
    static bool HasNewDecoration(const DecorationGroup& group) { return GetStatus(group) != GroupStatus::Checked; }
    bool HasNewDecoration(std::string_view groupId) const;
    // Whether any group has a new look.
    bool HasNewDecoration() const;
    // The looks that the home island has from the beginning aren't marked.
    static bool CanMarkedAsNew(const Decoration& decoration);

private:
    IDecoratingService& _decorating;
};

}  // namespace game
