/*
 * Declares the HUD button for decorating, with a marker and a click handler for the view to bind
 * to. Construct has to come before Init and any click, because both use the pointers that it sets.
 */
#pragma once

#include "engine/binding/property.h"
#include "framework/disposables/disposable_collection.h"
#include "ui/hud/game_ui_initializer.h"
#include "ui/view_models/view_model_behaviour.h"

namespace game {

class DecoratingDataProvider;
class DecoratingUIService;
class DecoratingWindows;
class IDecoratingService;
class IEventRouter;

// The HUD's button that opens the looks. It shows the group where something was new most recently.
class DecoratingButtonViewModel final : public ViewModelBehaviour, public IGameUIInitializable {
public:
    // Bound to the view, and set only by UpdateDecoratingButton.
    engine::Property<bool> IsWithMarker{this};

    void Construct(IEventRouter& events, DecoratingWindows& windows, IDecoratingService& decorating,
                   DecoratingDataProvider& section, DecoratingUIService& marks);

    void Init() override { UpdateDecoratingButton(); }
    void DecoratingButtonClick();

    BOUND(IsWithMarker, DecoratingButtonClick)
    RECORD_FROM(ViewModelBehaviour, DecoratingButtonViewModel)

private:
    // Ends the event subscriptions, whose handlers would otherwise call a destroyed object.
    void OnDestroyed() override { _subscriptions.Dispose(); }
    void UpdateDecoratingButton();

    // These are not owned, and stay null until Construct, so the services must outlive the button.
    DecoratingWindows* _windows = nullptr;
    IDecoratingService* _decorating = nullptr;
    DecoratingDataProvider* _section = nullptr;
    DecoratingUIService* _marks = nullptr;
    DisposableCollection _subscriptions;
};

}  // namespace game
