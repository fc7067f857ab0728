/*
 * Keeps one tab open and mirrors its state in the properties of the window. SelectTab finds the
 * tag for a group, updates all tabs, and the selected one answers with OnTabStateChanged. That
 * handler copies page, page count, mode and name from the current tab, so later moves between grid
 * and groups inside the tab reach the window in the same way.
 */
#include "features/buildings/decorating/ui/window/decoration_window_view_model.h"

#include "engine/scene/define_component.h"
#include "features/buildings/decorating/decoration.h"
#include "features/buildings/decorating/ui/window/decoration_tab_view_model.h"
#include "features/buildings/decorating/ui/window/decoration_window_animator.h"
#include "features/buildings/i_decorating_service.h"
#include "map/levels/map_level_service.h"
#include "save/config/map_level_type.h"

DEFINE_COMPONENT(game::DecorationWindowViewModel)

namespace game {

using namespace engine;

void DecorationWindowViewModel::Construct(MapLevelService& mapLevels, IDecoratingService& decorating) {
    _mapLevels = &mapLevels;
    _decorating = &decorating;
}

void DecorationWindowViewModel::SelectTab(std::string_view groupId) {
    if (const DecorationGroup* group = _decorating->FindGroup(groupId)) return SelectTab(group->Tag, groupId);
    const MapLevelType map = _mapLevels->GetLevelType();
    SelectTab(map == MapLevelType::Main  ? DecorationTag::Main
              : map == MapLevelType::Zoo ? DecorationTag::Zoo
                                         : DecorationTag::Character,
              groupId);
}

void DecorationWindowViewModel::SelectTab(DecorationTag tag, std::string_view groupId) {
    // Empty until a tab has been selected, so later calls don't add the handlers again.
    if (!_currentTab) {
        for (const auto& tab : _tabs) tab->OnTabStateChanged.Add(*this, [this] { OnTabStateChanged(); });
    }
    for (const auto& tab : _tabs) {
        // Must come before UpdateUI, which raises OnTabStateChanged for the selected tab, and the
        // handler reads _currentTab.
        if (tab->Tag == tag) _currentTab = tab;
        tab->UpdateUI(tab->Tag == tag, groupId);
    }
}

DecorationTabViewModel* DecorationWindowViewModel::CurrentTab() const { return _currentTab.Get(); }

void DecorationWindowViewModel::OnTabStateChanged() {
    Page = _currentTab->CurrentPage();
    MaxPage = _currentTab->MaxPage();
    ShowGroups = static_cast<bool>(_currentTab->ShowAll);
    GroupName = std::string(kDecorationGroupText) + _currentTab->GroupId();
    // Runs at each page change too, but Init returns at once while the tag stays the same.
    _contentAnimator->Init(_currentTab->Tag);
}

void DecorationWindowViewModel::OnBeforeClose() { _contentAnimator->OnClose(); }

}  // namespace game
