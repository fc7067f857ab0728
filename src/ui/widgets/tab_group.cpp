/*
 * Switches a group's tabs so that the chosen one is on and the one before it is off. OnCreated
 * connects the buttons and turns the tabs off; after that, clicks arrive at SelectTab through
 * TabButton, and OnEnabled may choose the first tab.
 */
#include "ui/widgets/tab_group.h"

#include "engine/log/log.h"
#include "engine/scene/define_component.h"
#include "ui/widgets/tab_button.h"

DEFINE_RECORD(game::TabEntry)
DEFINE_COMPONENT(game::TabGroup)

namespace game {

void TabEntry::SetState(bool isActive) const {
    Button->SetState(isActive);
    if (ITabPanel* panel = Panel()) panel->SetState(isActive);
}

void TabGroup::SelectTab(const TabButton& button) {
    auto chosen = std::ranges::find_if(_tabs, [&button](const TabEntry& tab) { return tab.Button == &button; });
    // Thrown before anything changes, so the earlier tab stays selected.
    if (chosen == _tabs.end()) throw std::invalid_argument(button.Owner().Name + " is no tab of " + Owner().Name);
    if (_selectedTab) _selectedTab->SetState(false);
    // Points into _tabs, so it holds only while that vector isn't changed.
    _selectedTab = &*chosen;
    _selectedTab->SetState(true);
}

void TabGroup::OnCreated() {
    for (const TabEntry& tab : _tabs) {
        if (tab.PanelObject && !tab.Panel()) {
            engine::LogError("Only ITabPanel classes can be used as tab. Found on " + tab.PanelObject->Name);
        }
        tab.Button->Init(*this);
    }
    for (const TabEntry& tab : _tabs) tab.SetState(false);
}

void TabGroup::OnEnabled() {
    // With _selectFirstOnce, later enabling keeps the player's choice; without it, each enabling
    // returns to the first tab.
    if (!_selectFirstOnEnable || (_wasSelected && _selectFirstOnce)) return;
    SelectTab(0);
    _wasSelected = true;
}

}  // namespace game
