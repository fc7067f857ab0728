/*
 * Declares a book's tab and the two sets of colours it switches between. The tab holds no rule of
 * its own about which one is selected: its owner listens to Clicked and calls Select on every tab.
 */
#pragma once

#include <string>

#include "engine/math/color.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class TabAnimator;
struct ItemsBookConfig;

struct TabItemSettings {
    std::string TabId;
    engine::Color DisabledBackgroundColor, DisabledIconColor, DisabledBorderColor;
    engine::Color EnabledBackgroundColor, EnabledIconColor, EnabledBorderColor;
    RECORD(TabItemSettings, TabId, DisabledBackgroundColor, DisabledIconColor, DisabledBorderColor,
           EnabledBackgroundColor, EnabledIconColor, EnabledBorderColor)
};

// The bookmark of one book. Its template is windows/items_book/tab.
class BookTabItemViewModel final : public ViewModelBehaviour {
public:
    engine::Property<bool> IsSelected{this};
    engine::Property<std::string> ResourceIcon{this};
    // Written by the owner, not by Init or Select, so it survives a change of selection.
    engine::Property<bool> IsWithMarker{this};
    // The colours of its settings for a selected or an unselected tab.
    engine::Property<engine::Color> BackgroundColor{this};
    engine::Property<engine::Color> IconColor{this};
    engine::Property<engine::Color> BorderColor{this};
    // Null until Init; points to a config owned elsewhere.
    const ItemsBookConfig* Config = nullptr;
    engine::Event<> Clicked;

    void Init(const ItemsBookConfig& book, TabItemSettings settings);
    void Select(bool isSelected);
    void ItemClick();

    BOUND(IsSelected, ResourceIcon, IsWithMarker, BackgroundColor, IconColor, BorderColor, ItemClick)
    RECORD_FROM(ViewModelBehaviour, BookTabItemViewModel, _tabAnimator)

private:
    engine::Ref<TabAnimator> _tabAnimator;
    // A copy owned by the tab, read again at each Select.
    TabItemSettings _settings;
};

}  // namespace game
