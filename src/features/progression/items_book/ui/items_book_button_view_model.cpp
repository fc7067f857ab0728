/*
 * Keeps two bound flags of a HUD button in step with the items book, and opens the window that
 * suits the loaded map when the button is clicked. Construct stores the services that the other
 * methods use, so it has to run first. Both flags are computed afresh from the book at the start
 * and after each of the two exploration events, so the handlers need nothing from the events
 * themselves.
 */
#include "features/progression/items_book/ui/items_book_button_view_model.h"

#include "engine/scene/define_component.h"
#include "features/progression/items_book/item_book_service.h"
#include "features/progression/items_book/ui/finds/book_finds_popup_view_model.h"
#include "features/progression/items_book/ui/items_book_popup_view_model.h"
#include "framework/events/catalogue/board_events.h"
#include "framework/events/i_event_router.h"
#include "map/levels/map_level_service.h"
#include "ui/sequence/ui_service.h"

DEFINE_COMPONENT(game::ItemsBookButtonViewModel)

namespace game {

using namespace engine;

void ItemsBookButtonViewModel::Construct(IEventRouter& events, UIService& ui, ItemBookService& book,
                                         MapLevelService& mapLevels) {
    _events = &events;
    _ui = &ui;
    _book = &book;
    _mapLevels = &mapLevels;
}

void ItemsBookButtonViewModel::OnStarted() {
    auto update = [this] { UpdateItemsBookButton(); };
    _events->Get<NewExploredEntityEvent>().Subscribe(update).AddTo(_subscriptions);
    _events->Get<ExploredEntityRewardCollectedEvent>().Subscribe(update).AddTo(_subscriptions);
    // The events report only later changes, so the flags need this first computation.
    update();
}

void ItemsBookButtonViewModel::UpdateItemsBookButton() {
    HasBook = !_book->BookConfigs.empty();
    IsNewItemInItemBook = _book->HasUncollectedReward(_book->ChainConfigs);
}

void ItemsBookButtonViewModel::ItemsBookButtonClick() {
    auto init = [](auto& window) { window.Init(); };
    if (_mapLevels->GetLevelType() == MapLevelType::Zoo) {
        _ui->ShowWindow<BookFindsPopupViewModel>(init);
    } else {
        _ui->ShowWindow<ItemsBookPopupViewModel>(init);
    }
}

}  // namespace game
