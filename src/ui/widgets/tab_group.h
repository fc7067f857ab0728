#pragma once

#include <vector>

#include "engine/scene/object.h"
#include "ui/widgets/tab_button.h"

namespace game {

class ITabPanel {
public:
    virtual void SetState(bool isActive) = 0;

protected:
    ~ITabPanel() = default;
};

struct TabEntry {
    engine::Ref<TabButton> Button;
    engine::Ref<engine::Object> PanelObject;  // must have a component that is an ITabPanel
    RECORD(TabEntry, Button, PanelObject)

    // Null when there is none.
    ITabPanel* Panel() const { return PanelObject ? PanelObject->Get<ITabPanel>() : nullptr; }
    void SetState(bool isActive) const;
};

// A group of tabs. At most one of them is selected.
class TabGroup : public engine::Component {
public:
    const std::vector<TabEntry>& Tabs() const { return _tabs; }
    // Null until a tab is selected for the first time.
    const TabEntry* SelectedTab() const { return _selectedTab; }

    void SelectTab(const TabButton& button);
    void SelectTab(int tabIndex) { SelectTab(*_tabs.at(tabIndex).Button); }

    RECORD_FROM(engine::Component, TabGroup, _tabs, _selectFirstOnEnable, _selectFirstOnce)

private:
    void OnCreated() override;
    void OnEnabled() override;

    std::vector<TabEntry> _tabs;
    bool _selectFirstOnEnable = false;
    bool _selectFirstOnce = false;
    const TabEntry* _selectedTab = nullptr;
    bool _wasSelected = false;
};

}  // namespace game
