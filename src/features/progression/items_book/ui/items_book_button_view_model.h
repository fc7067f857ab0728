/*
 * Exposes two flags and a click handler to the bound view, and holds the event subscriptions
 * behind the flags from OnStarted until OnDestroyed.
 */
#pragma once

#include "framework/disposables/disposable_collection.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class IEventRouter;
class ItemBookService;
class MapLevelService;
class UIService;

// The HUD's way to the book of the loaded map.
class ItemsBookButtonViewModel final : public ViewModelBehaviour, public IGameUIInitializable {
public:
    engine::Property<bool> HasBook{this};
    engine::Property<bool> IsNewItemInItemBook{this};

    void Construct(IEventRouter& events, UIService& ui, ItemBookService& book, MapLevelService& mapLevels);
    // Recomputes the flags without subscribing again, so it can be called repeatedly once
    // Construct has set _book.
    void Init() override { UpdateItemsBookButton(); }
    void ItemsBookButtonClick();

    BOUND(HasBook, IsNewItemInItemBook, ItemsBookButtonClick)
    RECORD_FROM(ViewModelBehaviour, ItemsBookButtonViewModel)

private:
    void OnStarted() override;
    // The handlers capture this, so they must be gone before the object is.
    void OnDestroyed() override { _subscriptions.Dispose(); }
    void UpdateItemsBookButton();

    IEventRouter* _events = nullptr;
    UIService* _ui = nullptr;
    const ItemBookService* _book = nullptr;
    const MapLevelService* _mapLevels = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
