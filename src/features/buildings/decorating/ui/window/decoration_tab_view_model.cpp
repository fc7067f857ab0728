/*
 * Decides what a tab shows: the grid of its groups or the page of one group. The window calls
 * UpdateUI on each tab, and the selected one goes on to ShowGrid or SelectGroup. Both set the
 * index and ShowAll first and raise OnTabStateChanged afterwards, because the window reads the
 * page, the page count and the name back from the tab in that handler. Groups are remembered by
 * index into Content(), which is built anew at each call, so an index is checked against the
 * present list before a group is shown.
 */
#include "features/buildings/decorating/ui/window/decoration_tab_view_model.h"

#include <algorithm>
#include <utility>

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "engine/strings/format.h"
#include "features/buildings/decorating/decorating_ui_service.h"
#include "features/buildings/decorating/decoration.h"
#include "features/buildings/decorating/ui/window/decoration_group_view_model.h"
#include "features/buildings/decorating/ui/window/decoration_groups_view_model.h"
#include "features/buildings/decorating/ui/window/decoration_tab_toggle_view_model.h"
#include "features/buildings/i_decorating_service.h"
#include "services/analytics/analytics_service.h"

DEFINE_COMPONENT(game::DecorationTabViewModel)

namespace game {

using namespace engine;

void DecorationTabViewModel::Construct(IDecoratingService& decorating, AnalyticsService& analytics) {
    _decorating = &decorating;
    _analytics = &analytics;
}

void DecorationTabViewModel::UpdateUI(bool isSelected, std::string_view groupId) {
    // UpdateUI runs each time a tab is selected, so the flag keeps the handlers from being added
    // twice.
    if (!std::exchange(_isInitialized, true)) {
        _groups->OnSelected.Add(*this, [this](const std::string& id) { SelectGroup(id); });
        Group->Equipped.Add(*this, [this] { UpdateMark(); });
    }
    IsSelected = isSelected;
    _toggle->HasContent = !Content().empty();
    _toggle->SetIsSelected(isSelected);
    UpdateMark();
    // A tab that isn't selected only refreshes its button. It must not raise OnTabStateChanged,
    // since the window would take that for a change of the open tab.
    if (!isSelected) return;

    if (!_toggle->HasContent) {
        _analytics->SendDecorationAction("open_tab", Tag, std::nullopt);
        OnTabStateChanged();
    } else if (groupId.empty()) {
        ShowGrid();
    } else {
        SelectGroup(groupId);
    }
}

void DecorationTabViewModel::UpdateMark() {
    _toggle->HasNewContent = std::ranges::any_of(
        Content(), [](const DecorationGroup* group) { return DecoratingUIService::HasNewDecoration(*group); });
}

void DecorationTabViewModel::ShowGrid() {
    ShowAll = true;
    _selectedIndex = DeselectGroupIndex;
    _groups->UpdateUI(Content());
    UpdateMark();
    OnTabStateChanged();
    _analytics->SendDecorationAction("open_tab", Tag, std::nullopt);
}

void DecorationTabViewModel::SelectGroup(std::string_view groupId) {
    const auto content = Content();
    if (content.empty()) return LogError("Decorating content doesn't exist, but you trying to show it!");
    // An unknown id falls back to the group shown last, and to the grid if there is none.
    auto found = std::ranges::find(content, groupId, &DecorationGroup::Id);
    if (found != content.end()) return SelectGroup(static_cast<int>(found - content.begin()));
    if (_selectedIndex != DeselectGroupIndex) return SelectGroup(_selectedIndex);
    LogError(Format("Can't select group with id {0}: group doesn't exist!", groupId));
    ShowGrid();
}

void DecorationTabViewModel::SelectGroup(int index) {
    const auto content = Content();
    // The list may be shorter than when the index was stored: index 4 with 3 groups becomes 2.
    // With no groups it becomes -1, which leads to the grid, as does a group that isn't open.
    _selectedIndex = std::min(index, MaxPage() - 1);
    if (_selectedIndex < 0 || !DecoratingUIService::IsGroupOpen(*content[_selectedIndex])) return ShowGrid();

    const DecorationGroup& group = *content[_selectedIndex];
    ShowAll = false;
    Group->UpdateUI(group);
    CanSelectPreviousGroup = NearestOpenGroup(-1) != DeselectGroupIndex;
    CanSelectNextGroup = NearestOpenGroup(1) != DeselectGroupIndex;
    UpdateMark();
    OnTabStateChanged();
    _analytics->SendDecorationAction("open_tab", Tag, group.Id);
}

void DecorationTabViewModel::TurnTo(int index) {
    // Without an open neighbour the page stays as it is.
    if (index != DeselectGroupIndex) SelectGroup(index);
}

// Skips closed groups. If only 0 and 3 of four groups are open, a step of 1 from 0 gives 3, and
// another one gives DeselectGroupIndex. It doesn't wrap round at the ends.
int DecorationTabViewModel::NearestOpenGroup(int direction) const {
    const auto content = Content();
    for (int index = _selectedIndex + direction; index >= 0 && index < std::ssize(content); index += direction) {
        if (DecoratingUIService::IsGroupOpen(*content[index])) return index;
    }
    return DeselectGroupIndex;
}

std::string DecorationTabViewModel::GroupId() const {
    return _selectedIndex == DeselectGroupIndex ? ToText(Tag) : Content().at(_selectedIndex)->Id;
}

std::vector<const DecorationGroup*> DecorationTabViewModel::Content() const {
    std::vector<const DecorationGroup*> content;
    for (const DecorationGroup& group : _decorating->DecoratingGroups()) {
        // The pointers refer to the service's own groups, so they are used within one call and not
        // stored.
        if (group.Tag == Tag) content.push_back(&group);
    }
    return content;
}

}  // namespace game
