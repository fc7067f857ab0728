/*
 * Fills one book's tab from its config and repaints it whenever its selection changes. Init stores
 * the colours that Select reads, so it has to come first. A click is only passed on through
 * Clicked, and it is up to the subscriber to call Select.
 */
#include "features/progression/items_book/ui/book_tab_item_view_model.h"

#include "engine/records/define.h"
#include "engine/scene/define_component.h"
#include "save/config/world/chain_configs.h"
#include "ui/sounds/play_ui_sound.h"
#include "ui/widgets/tab_animator.h"

DEFINE_RECORD(game::TabItemSettings)
DEFINE_COMPONENT(game::BookTabItemViewModel)

namespace game {

using namespace engine;

void BookTabItemViewModel::Init(const ItemsBookConfig& book, TabItemSettings settings) {
    // Only the address is kept, so the config has to outlive the tab.
    Config = &book;
    _settings = std::move(settings);
    Owner().Name = book.Id;  // for tutorials to point at
    ResourceIcon = book.TabIconPath;
    // A new tab starts unselected.
    Select(false);
}

void BookTabItemViewModel::Select(bool isSelected) {
    IsSelected = isSelected;
    BackgroundColor = isSelected ? _settings.EnabledBackgroundColor : _settings.DisabledBackgroundColor;
    IconColor = isSelected ? _settings.EnabledIconColor : _settings.DisabledIconColor;
    BorderColor = isSelected ? _settings.EnabledBorderColor : _settings.DisabledBorderColor;
}

void BookTabItemViewModel::ItemClick() {
    PlayUiSound("BookPage");
    Clicked();
    _tabAnimator->Click();
}

}  // namespace game
