#pragma once

#include <string_view>

namespace game {

class IDecoratingService;
struct Decoration;
struct DecorationGroup;

// Which groups may be looked at, and which carry a mark.
class DecoratingUIService {
public:
    enum class GroupStatus { BrandNew, New, Checked };

    explicit DecoratingUIService(IDecoratingService& decorating) : _decorating(decorating) {}

    bool CanGroupBeShown(std::string_view groupId) const;
    static bool IsGroupOpen(const DecorationGroup& group);

    // New: a look that hasn't been tried. BrandNew: the group itself has only just come.
    static GroupStatus GetStatus(const DecorationGroup& group);
    static bool IsBrandNew(const DecorationGroup& group) { return GetStatus(group) == GroupStatus::BrandNew; }
    static bool HasNewDecoration(const DecorationGroup& group) { return GetStatus(group) != GroupStatus::Checked; }
    bool HasNewDecoration(std::string_view groupId) const;
    // In any group.
    bool HasNewDecoration() const;
    // What the home island has always looked like is no news.
    static bool CanMarkedAsNew(const Decoration& decoration);

private:
    IDecoratingService& _decorating;
};

}  // namespace game
